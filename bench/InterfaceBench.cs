/*
 * Runs the engine without a game around it and measures making windows, laying out, scrolling and
 * painting. For each benchmark one setup runs first: Start builds the engine, the settings and the
 * window manager, and ShowWindow and ShowList call it and then add a full screen or a long list.
 * The benchmarks work on what the setup left in the fields. The Bench classes after them are the
 * list's rows, cells and data.
 */
using BenchmarkDotNet.Attributes;
using LibCore.Running;
using OrvikClient.Data;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;
using SceneEngine;
using SkiaSharp;

namespace Bench;

/// <summary>What the interface costs: windows made at the start, their layout, a long list on its way, and a screen where nothing happens.</summary>
[InProcess, MemoryDiagnoser]
public class InterfaceBench
{
    private const int Creatures = 500;
    private const int Columns = 4;

    private readonly SKSurface screen = SKSurface.Create(new SKImageInfo(1080, 1920));
    private Engine engine = null!;
    private WindowManager windows = null!;
    private SceneObject window = null!;
    private SceneObject shown = null!;
    private DynamicScrollViewEx list = null!;
    private Text changing = null!;
    /// <summary>
    /// Goes on from call to call, so that Layout and Scroll find something new to change each time.
    /// </summary>
    private int count;

    /// <summary>
    /// Having no targets, this setup serves the benchmarks that the other two do not name, here
    /// Windows. Those two call it themselves, as BenchmarkDotNet runs one global setup for a
    /// benchmark.
    /// </summary>
    [GlobalSetup]
    public void Start()
    {
        MainThread.Install(TimeProvider.System, seed: 1);
        engine = new Engine(new Resources(Path.Combine(AppContext.BaseDirectory, "resources")), new Preferences());
        Localizer.Init(engine.Resources.Load<byte[]>(LocKeys.LocalizationResourceName), forceReload: true);
        engine.Interface.FindText = key => Localizer.Get(new LocKey(key));
        engine.Resources.Load<GlobalSettings>("GlobalSettings")!.Instantiate();
        engine.Resources.Load<UIGlobals>("UIGlobals")!.Instantiate();
        windows = engine.Resources.Load<WindowManager>("Interface/WindowManager")!.Instantiate();
        window = Read($"<Box>{string.Concat(Enumerable.Range(0, 5).Select(i => $"<BtnGreen name='b{i}' label='Button {i}'/><Header name='h{i}'/>"))}</Box>");
    }

    [GlobalSetup(Targets = [nameof(Layout), nameof(Still)])]
    public void ShowWindow()
    {
        Start();
        // Each of the 36 rows has 8 elements, 288 in all; the column and the last text make it
        // 290.
        shown = Read($"<Col at='fill' cross='Fill'>{string.Concat(Enumerable.Range(0, 36).Select(_ =>
            "<Row gap='8'><Text text='Some words' grow='1'/><Box h='20' grow='1'><Text at='c' text='12'/></Box><Image src='coin' size='30'/><Row><Image src='gem' size='30'/><Text text='250'/></Row></Row>"))}<Text name='last' text='0'/></Col>")
            .Instantiate(windows.UIRoot);
        // Finds the text named last by its place, so no other text may come after it in the
        // column.
        changing = shown.GetComponentsInChildren<Text>()[^1];
        engine.Step(1 / 60f);
    }

    [GlobalSetup(Targets = [nameof(Scroll), nameof(ScrollAndPaint)])]
    public void ShowList()
    {
        Start();
        // Registered before the row is read, as the row names it as itemPrefab.
        engine.Resources.Add("BenchCell", Read("<CollectionItemView class=\"BenchCell\"/>"));
        var row = Read($"<Box class='BenchRow' at='top' h='330'><Row name='itemsRoot' at='fill' gap='18' in='30 0 30 0'>{string.Concat(Enumerable.Range(0, Columns).Select(i =>
            $"<ControlPlacement name='{i}' itemPrefab='BenchCell' grow='1'/>"))}</Row></Box>");
        list = Read("<ScrollList at='fill' skin='screen'/>").Instantiate(windows.UIRoot).GetComponent<DynamicScrollViewEx>()!;
        engine.Step(1 / 60f);
        string[] names = [.. engine.Resources.NamesIn("Icons/Creatures")];
        list.Init(new BenchRows(row.GetComponent<ListBaseView>()!, Creatures / Columns, names), updateItemsImmediately: true);
        engine.Step(1 / 60f);
    }

    /// <summary>64 windows of 71 nodes, as the start of the game makes them.</summary>
    [Benchmark]
    public void Windows()
    {
        for (int i = 0; i < 64; i++)
            window.Instantiate(windows.UIRoot).SetActive(false);
        // Spares the root's first child and destroys the rest. ToList makes a copy to walk
        // through, as Destroy may change the children on the way.
        windows.UIRoot.Children.Skip(1).ToList().ForEach(x => x.Owner.Destroy());
        engine.Step(1 / 60f);
    }

    /// <summary>One text of 290 elements changes, and everything finds its place anew.</summary>
    [Benchmark]
    public void Layout()
    {
        // The text must differ from the one before, or there might be nothing to lay out: a count
        // of 1 gives 101, 2 gives 100.
        changing.Value = ++count % 2 == 0 ? "100" : "101";
        engine.Interface.Layout();
    }

    /// <summary>A frame in which nothing happens.</summary>
    [Benchmark]
    public void Still() => engine.Step(1 / 60f);

    /// <summary>A frame of 500 creatures going by at 60 units a frame.</summary>
    [Benchmark]
    public void Scroll()
    {
        // Goes from 0 to -35,940 in 600 frames and starts again, which stays within the 125 rows
        // of 330 units, 41,250 in all.
        list.ContentAnchoredPosition = -(count++ % 600) * 60;
        engine.Step(1 / 60f);
    }

    /// <summary>
    /// What this takes beyond Scroll is the cost of painting.
    /// </summary>
    [Benchmark]
    public void ScrollAndPaint()
    {
        Scroll();
        engine.Interface.Paint(screen.Canvas);
    }

    private SceneObject Read(string xml) => new TemplateReader(engine.Resources).Read(xml, "bench");
}

public sealed class BenchRow : ListItemsRowView<BenchRowModel, BenchCell, string>;

public sealed class BenchRowModel : IRowViewModel<string>
{
    public List<string> Items { get; init; } = [];

    public object? UserData { get; set; }
}

public sealed class BenchCell : ScrollableItem, IListRowItemView<string>
{
    private readonly Image image = null!;
    private readonly Text lbCreatureLevel = null!;
    private readonly Text lbCount = null!;

    public Action<IListRowItemView<string>>? OnItemClick { get; set; }

    public ScrollView? ScrollRect { get; set; }

    protected override ScrollView? MyScrollRect => ScrollRect;

    public void SetData(string data)
    {
        image.Src = data;
        lbCreatureLevel.Value = $"{data.Length}";
        lbCount.Value = $"{data.Length}/30";
    }

    protected override void OnClick(PointerData data)
    {
    }
}

internal sealed class BenchRows(ListBaseView prefab, int count, string[] names) : IDynamicScrollViewItemProviderEx
{
    /// <summary>
    /// Keeps no subscribers, as the rows stay the same throughout.
    /// </summary>
    public event Action? OnItemsUpdated
    {
        add { }
        remove { }
    }

    public int TotalCount => count;

    /// <summary>
    /// Row 2 gets the names 8 to 11, and the remainder starts over when the names run out, so there
    /// must be at least one. The 4 has to agree with Columns.
    /// </summary>
    public IListViewModel GetItemData(int index) => new BenchRowModel { Items = [.. Enumerable.Range(index * 4, 4).Select(x => names[x % names.Length])] };

    public ListBaseView GetItemPrefab(int index) => prefab;

    /// <summary>
    /// Has to agree with the h of the BenchRow template.
    /// </summary>
    public float GetItemHeight(int index) => 330;
}
