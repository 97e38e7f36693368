using System.Numerics;
using SceneEngine;

namespace EngineTests.Drawing;

public class CameraTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Screen_and_world_agree(bool isOrthographic) => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        stage.Engine.Screen.Resize(500, 1000, 160);
        var camera = new SceneObject("camera").AddComponent<Camera>();
        (camera.IsOrthographic, camera.FieldOfView, camera.OrthographicSize) = (isOrthographic, 90, 10);
        camera.Node.Position = new Vector3(1, 2, 3);
        camera.Node.Euler = new Vector3(0, 90, 0);

        // Ten metres to the east, five to the south (to the right of who looks east), five up.
        var screen = camera.WorldToScreen(new Vector3(11, 7, -2));
        Assert.Equal(new Vector3(500, 750, 10), Round(screen));
        Assert.Equal(new Vector3(11, 7, -2), Round(camera.ScreenToWorld(screen)));
        var ray = camera.ScreenToRay(new Vector2(screen.X, screen.Y));
        Assert.True(ray.Meets(new Vector3(11, 0, 0), Vector3.UnitX, out var point));
        Assert.Equal(new Vector3(11, 7, -2), Round(point));
        Assert.True(camera.WorldToScreen(new Vector3(-9, 2, 3)).Z < 0);
    });

    [Fact]
    public void Cameras_are_drawn_by_depth_and_then_as_they_came() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var cameras = Enumerable.Range(0, 4).Select(x => new SceneObject($"{x}").AddComponent<Camera>()).ToArray();
        cameras[0].Depth = 5;
        cameras[2].Depth = -1;
        cameras[1].Owner.SetActive(false);
        cameras[1].Owner.SetActive(true);
        Assert.Equal(["2", "3", "1", "0"], stage.Engine.Stage.Cameras.Select(x => x.Owner.Name));
    });

    private static Vector3 Round(Vector3 value) => new(MathF.Round(value.X, 2), MathF.Round(value.Y, 2), MathF.Round(value.Z, 2));
}
