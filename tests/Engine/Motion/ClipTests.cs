using System.Numerics;
using SceneEngine;
using SceneEngine.Models;

namespace EngineTests.Motion;

public class ClipTests
{
    [Fact]
    public void Clips_play_blend_and_end_as_they_say() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var renderer = MakeModel();
        var player = renderer.Owner.AddComponent<ClipPlayer>();
        var hand = renderer.PointNode("Hold");
        Assert.False(player.Play("fly"));

        player.Play("walk");
        stage.Seconds(0.5f);
        Assert.Equal(1.5f, hand.Position.Y, 0.03f);
        stage.Seconds(1);
        Assert.Equal(1.5f, hand.Position.Y, 0.03f);

        // Half way through the blend the hand is half way between both clips' places, half a metre up and half a metre down.
        player.Speed = 0;
        player.CrossFade("sink", 0.5f);
        stage.Seconds(0.25f);
        Assert.Equal(1, hand.Position.Y, 0.05f);
        Assert.Equal("sink", player.Current?.Name);
        stage.Seconds(2);
        Assert.Equal(-2 + 1, hand.Position.Y, 0.001f);

        player.Play("jump", speed: 2);
        stage.Seconds(0.4f);
        Assert.True(player.IsPlaying);
        stage.Seconds(0.2f);
        Assert.False(player.IsPlaying);
        Assert.Equal(1, hand.Position.Y, 0.001f);
    });

    [Fact]
    public void States_follow_their_values() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var renderer = MakeModel();
        var player = renderer.Owner.AddComponent<ClipPlayer>();
        var machine = renderer.Owner.AddComponent<StateMachine>()
            .AddState("rest", "sink").AddState("go", "walk").AddState("leap", "jump")
            .AddWay("rest", "go", x => x.GetBool("IsWalk")).AddWay(null, "leap", x => x.GetInt("Height") > 3).AddWay("leap", "rest", x => x.StateTime > 1);
        stage.Frames(2);
        Assert.Equal(("rest", "sink"), (machine.Current, player.Current?.Name));
        machine.SetBool("IsWalk", true);
        stage.Frames(1);
        Assert.Equal(("go", "walk"), (machine.Current, player.Current?.Name));
        machine.SetInt("Height", 4);
        stage.Frames(1);
        Assert.Equal("leap", machine.Current);
        machine.SetInt("Height", 0);
        machine.SetBool("IsWalk", false);
        stage.Seconds(1.1f);
        Assert.Equal("rest", machine.Current);
    });

    private static ModelRenderer MakeModel()
    {
        var renderer = new SceneObject("creature").AddComponent<ModelRenderer>();
        renderer.Model = new ModelData
        {
            Bones = [new BoneData { Name = "root" }],
            Points = [new PointData { Name = "Hold", Position = Vector3.UnitY }],
            Clips = [MakeClip("walk", ClipWrap.Loop, 1), MakeClip("sink", ClipWrap.KeepLast, -2), MakeClip("jump", ClipWrap.Once, 5)],
        };
        return renderer;
    }

    /// <summary>A second in which the root moves up.</summary>
    private static ClipData MakeClip(string name, ClipWrap wrap, float height) => new()
    {
        Name = name,
        FrameRate = 1,
        FrameCount = 2,
        Wrap = wrap,
        Tracks = [new TrackData { Moves = [Vector3.Zero, new Vector3(0, height, 0)] }],
    };
}
