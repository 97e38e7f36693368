using OrvikClient.Helpers;

namespace GameTests.Helpers;

public class EngineExtensionsTests
{
    [Fact]
    public void Missing_parts_are_named_in_the_log() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var panel = new SceneObject("Panel");
        Assert.Null(panel.GetExistingComponent<Light>("Icon"));
        game.Log.ExpectError("Panel: required component or child object not found: 'Icon'.Light");
        Assert.Null(panel.GetExistingComponent<Light>());
        game.Log.ExpectError("Panel: required component not found: Light");

        var own = panel.GetOrAddComponent<Light>();
        Assert.Same(own, panel.GetOrAddComponent<Light>());
        Assert.Null(panel.GetComponentInParent<Light>());
        Assert.Same(own, own.GetComponentInParent<Light>());
        Assert.Same(own, new SceneObject("child", panel.Node).GetComponentInParent<Light>());
        Assert.Null(EngineExtensions.CreateInstance("Nothing"));
        game.Log.ExpectError("Cannot load prefab 'Nothing'!");
    });

    [Fact]
    public void Children_are_found_walked_and_cleared() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var root = new SceneObject("Root");
        var a = new SceneObject("A", root.Node);
        var b = new SceneObject("B", a.Node);
        var c = new SceneObject("C", root.Node);

        Assert.Same(b, root.FindChildByPath("Root/ A //B"));
        Assert.Same(b, root.FindChildByPath("A/B", skipMain: true));
        Assert.Null(root.FindChildByPath("Root/A/B", skipMain: true));
        Assert.Null(root.FindChildByPath("A/B"));
        Assert.Same(b.Node, root.Node.FindRecursive("b"));
        Assert.Equal("Root/A/B", b.GetFullPath());
        Assert.Equal([a, b, c], root.IterateChildren(recursive: true));
        Assert.Equal([c], root.IterateChildren(x => x != a, recursive: true));
        root.SetLayerRecursive(Layers.Target);
        Assert.Equal(Layers.Target, b.Layer);

        root.Node.DestroyAllChildren();
        Assert.Empty(root.Node.Children);
        Assert.False(b.IsAlive());
    });

    [Fact]
    public void New_children_stand_where_they_should() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var place = new SceneObject("place", new SceneObject("parent").Node);
        (place.Node.Parent!.Position, place.Node.LocalPosition, place.Node.LocalScale) = (Vector3.One, Vector3.UnitX, new Vector3(2));
        var template = new SceneObject("template");
        template.Node.Position = new Vector3(9);

        var child = place.InstantiateChild(template, alignToParent: false);
        Assert.Equal((place.Node, Vector3.Zero), (child.Node.Parent, child.Node.LocalPosition));
        var sibling = place.InstantiateChild(template, alignToParent: true);
        Assert.Equal((place.Node.Parent, place.Node.Position, new Vector3(2)), (sibling.Node.Parent, sibling.Node.Position, sibling.Node.LocalScale));
        place.AddChildResetPRS(sibling, resetPos: false);
        Assert.Equal((place.Node.Position, Vector3.One), (sibling.Node.Position, sibling.Node.LocalScale));
    });

    [Fact]
    public void Values_turn_into_each_other() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        Assert.Equal(new Vector3(1, 0, 2), new Vector2(1, 2).ToX0Z());
        Assert.Equal(new Vector2(1, 3), new Vector3(1, 2, 3).ToXZ());
        Assert.Equal(-90, Vector3.UnitZ.DirToAngleDegX0Z());
        Assert.True(Vector2.Distance(Vector2.UnitY, Vector2.UnitX.Rotate(90)) < 1e-6f);
        Assert.Equal("a\nb\nc", @"a|b\nc".GetNormalizedLineFeeds());
        Assert.False(new Rect(0, 0, 10, 10).Contains(new Rect(5, 5, 5, 5)));
        Assert.True(new Rect(0, 0, 10, 10).Contains(new Rect(0, 0, 5, 5)));
        Assert.True(new Plane(Vector3.UnitY, -2).Raycast(new Ray(new Vector3(1, 5, 0), -Vector3.UnitY), out var point));
        Assert.Equal(new Vector3(1, 2, 0), point);
        Assert.False(new Plane(Vector3.UnitY, -2).Raycast(new Ray(Vector3.Zero, -Vector3.UnitY), out _));
        var camera = new SceneObject("camera").AddComponent<Camera>();
        Assert.True(camera.PointInFrustum(new Vector3(0, 0, 5)));
        Assert.False(camera.PointInFrustum(new Vector3(0, 0, -5)));
    });

    [Fact]
    public void A_failing_routine_reports_once_and_never_completes() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var host = new SceneObject("host").AddComponent<Light>();
        var heard = new List<string>();
        host.StartThrowingCoroutine(Steps(fails: true), x => heard.Add(x.Message), () => heard.Add("complete"));
        host.StartThrowingCoroutine(Steps(fails: false), x => heard.Add(x.Message), () => heard.Add("complete"));
        var stopped = host.StartThrowingCoroutine(Steps(fails: true), x => heard.Add("stopped"), () => heard.Add("stopped"));
        host.StartThrowingCoroutine(Steps(fails: true));
        stage.Frames(1);
        stopped.Stop();
        stage.Frames(5);
        Assert.Equal(["third step", "complete"], heard);
        game.Log.ExpectError("third step");

        static System.Collections.IEnumerator Steps(bool fails)
        {
            yield return null;
            yield return null;
            if (fails)
                throw new InvalidOperationException("third step");
        }
    });
}
