using SceneEngine;

namespace EngineTests.Objects;

public class CopyTests
{
    [Fact]
    public void A_living_copy_has_the_state_and_a_life_of_its_own() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var outside = new SceneObject("outside");
        var original = new SceneObject("original").AddComponent<Bag>();
        var inner = new SceneObject("inner", original.Node);
        original.Count = 7;
        original.Inside = inner;
        original.Outside = outside;
        original.Shared = new Settings { Value = 1 };
        original.Things.AddRange([inner, outside]);
        original.Pairs = [(inner, 1), (outside, 2)];
        original.Own.Value = 5;
        original.Rule = Curve.Linear(0, 0, 1, 3);
        original.Secret = 9;
        original.Opened += () => original.Count++;
        stage.Frames(1);

        var copy = original.Instantiate();
        var copiedInner = copy.Node.Find("inner")!.Owner;
        Assert.Equal(7, copy.Count);
        Assert.Same(copiedInner, copy.Inside);
        Assert.Same(outside, copy.Outside);
        Assert.Same(original.Shared, copy.Shared);
        Assert.Same(original.Rule, copy.Rule);
        Assert.Equal([copiedInner, outside], copy.Things);
        Assert.Equal([(copiedInner, 1), (outside, 2)], copy.Pairs);
        Assert.Equal(0, copy.Secret);
        Assert.Equal(1, copy.Created);

        // The helper that each makes for itself has the state, but is not the same one.
        Assert.Equal(5, copy.Own.Value);
        copy.Own.Value = 6;
        Assert.Equal(5, original.Own.Value);
        copy.Open();
        Assert.Equal((7, 7), (copy.Count, original.Count));
    });

    private sealed class Settings
    {
        public int Value { get; set; }
    }

    private sealed class Bag : Component
    {
        public event Action? Opened;

        public int Count { get; set; }

        public int Created { get; private set; }

        public SceneObject? Inside { get; set; }

        public SceneObject? Outside { get; set; }

        public Settings? Shared { get; set; }

        public Settings Own { get; } = new();

        public List<SceneObject> Things { get; } = [];

        public (SceneObject Thing, int Number)[] Pairs { get; set; } = [];

        public Curve Rule { get; set; } = new();

        [NotCopied]
        public int Secret { get; set; }

        public void Open() => Opened?.Invoke();

        protected override void OnCreate() => Created = 1;
    }
}
