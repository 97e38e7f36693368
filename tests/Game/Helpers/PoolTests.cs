using OrvikClient.Helpers;

namespace GameTests.Helpers;

public class PoolTests
{
    [Fact]
    public void Instances_are_made_once_and_told_when_they_come_and_go() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var root = new SceneObject("root");
        var template = new SceneObject("spark");
        template.AddComponent<Spark>();
        var pool = new ObjectPool(template, root);

        var first = pool.LockObj();
        Assert.Equal(["unlock", "lock"], first.GetComponent<Spark>()!.Heard);
        Assert.Same(root.Node, first.Node.Parent);
        pool.Reserve(1);
        pool.Reserve(3);
        Assert.Equal((4, 1), (root.Node.Children.Count, pool.CreatedCount));

        first.Node.SetParent(null, keepWorld: true);
        pool.UnlockObj(first);
        pool.UnlockObj(first);
        Assert.Equal(1, game.Log.Lines.Count(x => x.EndsWith("This object is currently in _free Stack. spark", StringComparison.Ordinal)));
        Assert.Same(first, pool.LockObj());
        Assert.Same(root.Node, first.Node.Parent);

        var second = pool.LockObj();
        second.Destroy();
        pool.UnlockAll();
        Assert.Equal(0, pool.CreatedCount);

        // What was destroyed while it lay in the pool is not handed out.
        first.Destroy();
        Assert.True(pool.LockObj().IsAlive());
        pool.DeleteAll(onlyUnused: true);
        Assert.Equal(1, pool.CreatedCount);
        pool.DeleteAll(onlyUnused: false);
        stage.Frames(1);
        Assert.Empty(root.Node.Children);
    });

    [Fact]
    public void Templates_are_found_by_name_and_then_by_path() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var resources = stage.Engine.Resources;
        resources.Add("Effects/Spark", new TemplateReader(resources).Read("<Object><Light/></Object>", "Effects/Spark"));
        var pool = new MultiObjectPool(new SceneObject("root"));

        Assert.Null(pool.LockObj("Spark"));
        game.Log.ExpectError("Cannot find prefab 'Spark'!");
        var first = pool.LockObj("Effects/Spark")!;
        Assert.Equal("Spark", first.Name);
        pool.UnlockObj(first);
        Assert.Same(first, pool.LockObj("Spark"));
        pool.UnlockObj(first);
        Assert.Same(first, pool.LockObj("Other/Spark"));
        Assert.Equal(1, pool.GetObjectCount(resources.Load<SceneObject>("Effects/Spark")!));
        Assert.NotNull(pool.LockObj(resources.Load<Light>("Effects/Spark")!));

        Assert.Null(pool.LockObj("Effects/Nothing"));
        game.Log.ExpectError("Cannot find prefab 'Effects/Nothing'!");
        pool.Reserve("Effects/Nothing", 1);
        game.Log.ExpectError("Cannot load prefab 'Effects/Nothing'!");
    });

    [Fact]
    public void A_reference_keeps_one_instance_while_it_is_enabled() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var resources = stage.Engine.Resources;
        resources.Add("Hat", new TemplateReader(resources).Read("<Object><Light/></Object>", "Hat"));
        var holder = new TemplateReader(resources).Read("<Object><PrefabRef template='Hat'/></Object>", "Holder").Instantiate().GetComponent<PrefabRef>()!;
        var light = holder.GetExistingInstance<Light>();
        Assert.Single(holder.Node.Children);
        holder.Enabled = false;
        Assert.False(light.IsAlive());
        stage.Frames(1);
        Assert.Empty(holder.Node.Children);
        holder.Enabled = true;
        Assert.Single(holder.Node.Children);
    });

    private sealed class Spark : Component, IPoolObject
    {
        [NotCopied]
        public List<string> Heard { get; } = [];

        public void OnBeforeLock() => Heard.Add("lock");

        public void OnBeforeUnlock() => Heard.Add("unlock");
    }
}
