using OrvikClient.Helpers;

namespace GameTests.Helpers;

public class SingletonTests
{
    [Fact]
    public void The_newest_manager_takes_the_place_and_leaves_it_when_it_goes() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var heard = new List<string>();
        Manager.OnCreated(x => heard.Add($"first {x.Owner.Name}"));
        Manager.OnCreated(_ => throw new InvalidOperationException("deaf"));
        Manager.OnCreated(x => heard.Add($"second {x.Owner.Name}"));

        var a = new SceneObject("a").AddComponent<Manager>();
        Assert.True(a.SawItself);
        var b = new SceneObject("b").AddComponent<Manager>();
        Assert.Same(b, Manager.S);
        Manager.OnCreated(x => heard.Add($"at once {x.Owner.Name}"));
        Assert.Equal(["first a", "second a", "at once b"], heard);
        game.Log.ExpectError("deaf");

        a.Owner.Destroy();
        stage.Frames(1);
        Assert.Same(b, Manager.S);
        b.Owner.Destroy();
        Assert.Null(Manager.S);
        stage.Frames(1);
        Assert.Null(Manager.S);
    });

    [Fact]
    public void A_creator_makes_a_manager_only_when_there_is_none() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var resources = stage.Engine.Resources;
        resources.Add("Managers/Manager", new TemplateReader(resources).Read("<Object active='0'><Manager/></Object>", "Managers/Manager"));
        var scene = new TemplateReader(resources).Read("<Object name='maker'><Maker template='Managers/Manager'/></Object>", "Scene");

        Assert.Equal("created", scene.Instantiate().GetComponent<Maker>()!.Outcome);
        Assert.Equal("found", scene.Instantiate().GetComponent<Maker>()!.Outcome);
        Assert.Single(stage.Engine.Scenes.FindAll<Manager>());
        Assert.Contains("[Core] maker: Created Manager", game.Log.Lines);
    });

    private sealed class Manager : Singleton<Manager>
    {
        public bool SawItself { get; private set; }

        protected override void OnCreate()
        {
            base.OnCreate();
            SawItself = S == this;
        }
    }

    private sealed class Maker : SingletonCreator
    {
        public string Outcome { get; private set; } = "";

        protected override void OnAfterCreated() => Outcome = Manager.S.IsAlive() ? "created" : "lost";

        protected override void OnInstanceFound() => Outcome = "found";
    }
}
