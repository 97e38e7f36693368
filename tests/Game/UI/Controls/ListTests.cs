/*
 * Checks the scrolling lists: which rows get a view and how views are reused, how taps and drags
 * on items are told apart, and how a strip inside a list shares drags with it. Show puts a list
 * 500 units high on the stage and lets one frame pass; the tests then hand it a Rows provider and
 * compare the visible items with what the scroll offset demands.
 */
using OrvikClient.UI.Controls;

namespace GameTests.UI.Controls;

public class ListTests
{
    /// <summary>
    /// Place B stands before A on purpose, so that the order of names and the order of standing
    /// differ. There are two places, so a third word has nowhere to go.
    /// </summary>
    private const string WordsRowXml = """
        <Box class="WordsRow" at="top" h="100"><Row name="itemsRoot" at="fill" cross="Fill"><ControlPlacement name="B" itemPrefab="Word" grow="1"/><ControlPlacement name="A" itemPrefab="Word" grow="1"/></Row></Box>
        """;

    [Fact]
    public void Only_rows_near_the_screen_have_a_view_however_far_it_scrolls() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var list = Show(stage, extension: 100);
        var rows = new Rows(Read<ListHeaderView>(stage, "<Box class=\"ListHeaderView\" at=\"top\" h=\"100\"><Text name=\"lbHeader\"/></Box>"), 100, i => new HeaderViewModel { Title = $"{i}" });
        rows.SetCount(1000);
        list.Init(rows, updateItemsImmediately: true);
        // A row that only touches the edge counts.
        Assert.Equal([0, 1, 2, 3, 4, 5, 6], Indices(list));
        Assert.Equal(100_000, list.ScrollRect.Content!.Size.Y);

        var views = new HashSet<IDynamicScrollViewItemEx>();
        // A step of 70 does not divide the row height of 100, so the edges cut rows at many
        // offsets. The end, 99,500, is the content's height less the viewport.
        for (int place = 0; place < 99_500; place += 70)
        {
            list.ContentAnchoredPosition = -place;
            stage.Frames(1);
            foreach (var view in list.VisibleItems)
            {
                views.Add(view);
                // A reused view must have taken on both the text and the position of its new row.
                Assert.Equal($"{view.ItemIndex}", ((Component)view).Owner.GetComponentInChildren<Text>()!.Value);
                Assert.Equal(-100 * view.ItemIndex, ((Component)view).Rect.AnchoredPosition.Y);
            }

            // At place 700, for instance, rows 5 to 13 touch the span from 600 to 1300, which
            // makes nine.
            Assert.Equal(Enumerable.Range(0, 1000).Where(i => i * 100 <= place + 600 && i * 100 + 100 >= place - 100), Indices(list));
        }

        // No offset needs more than nine rows at once, so a larger set would mean that views are
        // made anew instead of being reused.
        Assert.InRange(views.Count, 7, 9);
        // Row 500 starts at 50,000 in the list's own units, whatever its scale. Scale 1 comes
        // last, so the steps below run unscaled.
        foreach (float scale in (float[])[1.25f, 1])
        {
            list.Node.LocalScale = new Vector3(scale);
            list.ScrollToView(500, alwaysToTop: true);
            Assert.Equal(50_000, -list.ContentAnchoredPosition, 1f);
        }

        var saved = list.SaveContentPositions(x => x.ItemIndex);
        list.RequestUpdate(resetToTop: true);
        Assert.Equal(0, Indices(list)[0]);
        // The saved key is a row index, and the callback finds its row again by comparing it with
        // the title.
        Assert.NotNull(list.TryRestoreContentPosition(saved, (key, model) => ((HeaderViewModel)model).Title == $"{key}"));
        Assert.InRange(-list.ContentAnchoredPosition, 49_000, 51_000);

        rows.SetCount(0);
        Assert.Empty(list.VisibleItems);
        Assert.Equal(0, list.ScrollRect.Content!.Size.Y);
        // Even a callback that accepts everything finds nothing in an empty list, and the answer
        // is null.
        Assert.Null(list.TryRestoreContentPosition(saved, (_, _) => true));
    });

    [Fact]
    public void A_drag_on_an_item_scrolls_and_a_tap_chooses_it() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        // The row template names this prefab, so it has to be registered before that template is
        // used.
        stage.Engine.Resources.Add("Word", new TemplateReader(stage.Engine.Resources).Read("<Box class=\"WordView\"/>", "Word"));
        var list = Show(stage, extension: 0);
        var rows = new Rows(Read<WordsRow>(stage, WordsRowXml), 100, i => new WordsModel { Items = i == 49 ? [$"{i} left"] : [$"{i} left", $"{i} right", "too many"] });
        rows.SetCount(50);
        list.Init(rows, updateItemsImmediately: true);
        // Initialising twice with the same provider must not double the handlers; the single entry
        // in clicks below would show it.
        list.Init(rows, updateItemsImmediately: true);
        stage.Frames(1);
        var clicks = new List<string>();
        list.OnItemClick += (row, item) => clicks.Add($"{row.ItemIndex}: {((WordView)item!).Word}");

        // The names of the places give the order, not where they stand.
        var third = list.VisibleItems.OfType<WordsRow>().First(x => x.ItemIndex == 2);
        Assert.Equal(["2 left", "2 right"], third.Items.Select(x => x.Word));
        stage.Click(third.Items[1]);
        Assert.Equal(["2: 2 right"], clicks);

        stage.Drag(third.Items[1], new Vector2(0, 150));
        Assert.Single(clicks);
        Assert.True(-list.ContentAnchoredPosition > 100);

        // A tap on a list that glides only stops it.
        list.ScrollRect.Speed = new Vector2(0, 900);
        stage.Click(third.Items[1]);
        // The count is still 1 from the first tap, and the speed is gone.
        Assert.Equal((1, Vector2.Zero), (clicks.Count, list.ScrollRect.Speed));

        list.ScrollToView(49);
        stage.Frames(2);
        var last = list.VisibleItems.OfType<WordsRow>().First(x => x.ItemIndex == 49);
        // Row 49 has one word for two places, so the spare item is switched off.
        Assert.Equal([true, false], last.Items.Select(x => x.Owner.ActiveSelf));
    });

    [Fact]
    public void A_strip_in_a_list_keeps_the_drags_along_itself() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var outer = Read<ScrollView>(stage, """
            <ScrollView at="c" size="500"><Box name="content" at="top" h="2000">
              <ScrollView name="strip" at="top" h="300" vertical="0" horizontal="1"><UIChildScrollRect/><Box name="content" at="left" w="3000" skin="card"/></ScrollView></Box></ScrollView>
            """).Instantiate(stage.Manager.UIRoot);
        stage.Frames(2);
        // The outer view comes first in its own search, so the strip is at index 1.
        var strip = outer.Owner.GetComponentsInChildren<ScrollView>()[1];
        Vector2 Places() => new(strip.Content!.AnchoredPosition.X, outer.Content!.AnchoredPosition.Y);

        stage.Drag(strip, new Vector2(-60, 90));
        // The longer side of the drag decides: 90 up against 60 across moves the outer list and
        // leaves the strip at 0.
        Assert.True(Places() is { X: 0, Y: > 40 });
        var before = Places();
        stage.Drag(strip, new Vector2(-90, 60));
        Assert.True(Places().X < -40 && Places().Y == before.Y);
        before = Places();
        // As much one way as the other: the strip's.
        stage.Drag(strip, new Vector2(-80, 80));
        Assert.True(Places().X < before.X && Places().Y == before.Y);
    });

    /// <summary>
    /// Sorted, so that the tests do not depend on the order in which the list keeps its views.
    /// </summary>
    private static int[] Indices(DynamicScrollViewEx list) => [.. list.VisibleItems.Select(x => x.ItemIndex).Order()];

    private static DynamicScrollViewEx Show(InterfaceStage stage, float extension)
    {
        var list = Read<DynamicScrollViewEx>(stage, $"<ScrollList at=\"c\" size=\"500\" viewportExtensionHeight=\"{extension}\"/>").Instantiate(stage.Manager.UIRoot);
        stage.Frames(1);
        return list;
    }

    /// <summary>
    /// Gives the component of the template itself. Callers either instantiate it or pass it on as a
    /// prefab.
    /// </summary>
    private static T Read<T>(InterfaceStage stage, string xml)
        where T : class => new TemplateReader(stage.Engine.Resources).Read(xml, "test").GetComponent<T>()!;
}
