using System.Numerics;
using SceneEngine;

namespace EngineTests.Templates;

public class TemplateTests
{
    private const string LanternText = """
        <Object name="lantern" class="Lantern" layer="Highlite" pos="0 3 0">
          <Object name="flame" layer="TransparentFX"><Light color="#ffcc00" isLamp="1"/></Object>
          <Object name="glass" rot="0 90 0"><Switch pressed="OnPressed" shines="flame"/></Object>
        </Object>
        """;

    [Fact]
    public void A_template_becomes_a_living_copy_with_fields_and_handlers_of_its_own() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var template = new TemplateReader(stage.Engine.Resources).Read(LanternText, "Things/Lantern");
        var first = template.Instantiate().GetComponent<Lantern>()!;
        var second = template.Instantiate().GetComponent<Lantern>()!;

        Assert.Equal(new Vector3(0, 3, 0), first.Node.Position);
        Assert.Same(first.Node.Find("flame")!.Owner.GetComponent<Light>(), first.Flame);
        Assert.Equal([Layers.TransparentFX, Layers.Highlite], first.Node.Children.Select(x => x.Owner.Layer));
        Assert.NotSame(first.Flame, second.Flame);
        Assert.Equal(Color.FromBytes(255, 204, 0), first.Flame.Color);
        Assert.Null(first.Handle);

        first.GetComponentInGlass().Press();
        Assert.Equal((1, 0), (first.Presses, second.Presses));
        Assert.False(first.Flame.Owner.ActiveSelf);
        Assert.True(second.Flame.Owner.ActiveSelf);
    });

    [Fact]
    public void All_faults_are_named_with_their_places_and_the_nearest_right_name() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        const string broken = """
            <Object class="Lantern">
              <Object name="flam"><Light colour="#fff" intensity="much"/></Object>
              <Object><Switch pressed="OnPresed"/></Object>
              <Lihgt/>
            </Object>
            """;
        var error = Assert.Throws<TemplateException>(() => new TemplateReader(stage.Engine.Resources).Read(broken, "Broken"));
        Assert.Equal(
            [
                "Broken(2,30): Light has no 'colour'; did you mean 'color'?",
                "Broken(2,44): intensity: 'much' is no Single",
                "Broken(3,19): Lantern has no method 'OnPresed()'; did you mean 'OnPressed'?",
                "Broken(4,4): <Lihgt> is no element, no component and no template; did you mean 'Light'?",
                "Broken(1,2): Lantern wants a Light named 'flame'; did you mean 'flam'?",
            ],
            error.Faults);
    });

    [Fact]
    public void A_template_inside_another_takes_values_by_the_names_in_it() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var resources = stage.Engine.Resources;
        resources.Add("UI/Bar", new TemplateReader(resources).Read("<Label name='bar' class='Bar'><Label name='caption' text='old'/><Label name='icon'/></Label>", "UI/Bar"));
        var window = new TemplateReader(resources).Read(
            """
            <Object class="Panel">
              <Bar name="first" text="one" caption="two" icon="three" icon.active="0" height="5" pos="7 0"/>
              <Object><Label name="caption" text="mine"/></Object>
              <sample><Nonsense/></sample>
            </Object>
            """,
            "Panel");
        var panel = window.Instantiate().GetComponent<Panel>()!;

        // The panel's own caption, though the bar's comes first.
        Assert.Equal("mine", panel.Caption.Text);
        Assert.Equal(("one", 5f, "two"), (panel.First.GetComponent<Label>()!.Text, panel.First.Height, panel.First.Caption.Text));
        Assert.False(panel.First.Node.Find("icon")!.Owner.ActiveSelf);
        Assert.Equal("old", resources.Load<Bar>("UI/Bar")!.Caption.Text);

        var error = Assert.Throws<TemplateException>(() => new TemplateReader(resources).Read("<Object><Bar captoin='x'/></Object>", "Wrong"));
        Assert.Equal("Wrong(1,14): bar has no attribute 'captoin' and nothing of that name inside; did you mean 'caption'?", Assert.Single(error.Faults));
    });

    [Element(Value = nameof(Text))]
    private sealed class Label : Component
    {
        public string Text { get; set; } = "";
    }

    private sealed class Bar : Component
    {
        private readonly Label caption = null!;

        public Label Caption => caption;

        public float Height { get; set; }
    }

    private sealed class Panel : Component
    {
        private readonly Label caption = null!;
        private readonly Bar first = null!;

        public Label Caption => caption;

        public Bar First => first;
    }

    private sealed class Lantern : Component
    {
        private readonly Light flame = null!;
        private readonly Light? handle = null;

        public Light Flame => flame;

        public Light? Handle => handle;

        public int Presses { get; private set; }

        public Switch GetComponentInGlass() => Node.Find("glass")!.GetComponent<Switch>()!;

        private void OnPressed() => Presses++;
    }

    private sealed class Switch : Component
    {
        private readonly SceneObject shines = null!;

        public event Action? Pressed;

        public void Press()
        {
            shines.SetActive(false);
            Pressed?.Invoke();
        }
    }
}
