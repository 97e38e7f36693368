using System.Numerics;
using Desktop.Map;
using MapKit;
using OrvikClient.Map;
using SceneEngine;
using SkiaSharp;

namespace Desktop.Drawing;

/// <summary>Draws the town of a scene that has one.</summary>
internal sealed class TownPainter(Engine engine) : IDisposable
{
    private readonly Lazy<SKTypeface> typeface = new(() => Typefaces.Load(engine.Resources));
    private MapRenderer? renderer;
    private Camera? seer;

    /// <summary>Looks which town there is now. It draws into pictures of its own, so no other one may be begun.</summary>
    public void Prepare()
    {
        seer = null;
        if (Find() is not { Map: { } map } town || engine.Stage.MainCamera is not { } camera
            || (camera.Mask & Layers.Mask(town.Owner.Layer)) == 0)
            return;
        seer = camera;
        renderer ??= new MapRenderer(typeface.Value);
        var eye = camera.Node.Position;
        var player = town.Player.OrNone()?.Position ?? Vector3.Zero;
        var frame = new MapFrame
        {
            Camera = new MapCamera(eye, eye + camera.Node.Forward, camera.FieldOfView, camera.Near, camera.Far),
            Origin = town.Origin ?? GridPoint.Of(GeoTypesExtensions.LocalSpaceOffset),
            Player = player,
            Watched = town.Watched,
            Look = town.Look,
            Time = engine.Frame.Time,
            Aspect = camera.Aspect,
        };
        renderer.Prepare(frame, map);
    }

    /// <summary>Behind a picture that covers it the town only becomes complete, so that it is when it comes into view.</summary>
    public void PrepareUnseen()
    {
        if (Find()?.Map is { } map && map.Tiles.Any(static x => !x.IsShown))
            Prepare();
    }

    public bool IsSeenBy(Camera camera) => camera == seer;

    /// <summary>Sky, houses and trees; before everything else of the scene.</summary>
    public void DrawSolids() => renderer!.DrawSolids();

    /// <summary>Ground, water and streets; when all that stands on them is there.</summary>
    public void DrawGround() => renderer!.DrawGround();

    public void Dispose() => renderer?.Dispose();

    private TownRenderer? Find()
    {
        foreach (var shown in engine.Stage.Renderers)
        {
            if (shown is TownRenderer town)
                return town;
        }

        return null;
    }
}
