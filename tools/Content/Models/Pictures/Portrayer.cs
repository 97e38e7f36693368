/*
 * Makes finished bitmaps of a model, either as a portrait or as one moment of a clip. Both public
 * methods pose the model, let a ModelPainter place its points, fit a View around points and hand
 * over to the private Draw. They differ in what the view is fitted to: the posed model itself, or
 * the resting model with room to spare.
 */
using System.Numerics;
using ContentTool.Models.Definitions;
using SceneEngine.Models;
using SkiaSharp;

namespace ContentTool.Models.Pictures;

/// <summary>Chooses the view for a picture of a model and draws it.</summary>
public static class Portrayer
{
    private const float Margin = 1.08f;
    private const float RoomForMovement = 1.3f;

    /// <summary>The model fills the picture; without background it is transparent around it.</summary>
    public static SKBitmap Draw(ModelData model, Portrait portrait, int size, bool background)
    {
        var pose = new ModelPose(model.Bones);
        // Without a clip of that name the model keeps its resting pose. Moment is a share of the
        // clip: 0.25 of 2 seconds is 0.5 seconds.
        if (model.FindClip(portrait.Clip) is { } clip)
            pose.Apply(clip, clip.Length * portrait.Moment);
        var painter = new ModelPainter(model, pose, portrait.Yaw, portrait.Roll);
        // The view has to be measured in drawn pixels, as Picture is: a size of 256 needs 768.
        int pixels = size * Picture.Samples;
        return Draw(painter, View.Around(painter.Points, portrait.Pitch, pixels, pixels, Margin), portrait, size, background);
    }

    /// <summary>A moment of a clip, always from the same place.</summary>
    public static SKBitmap DrawMoment(ModelData model, Portrait portrait, ClipData clip, float seconds, int size)
    {
        var pose = new ModelPose(model.Bones);
        int pixels = size * Picture.Samples;
        // Measured before the clip is applied, and so independent of clip and time: frames of one
        // model line up and don't jump in scale.
        var room = new ModelPainter(model, pose, portrait.Yaw).Points.Select(p => p * RoomForMovement).ToList();
        var view = View.Around(room, portrait.Pitch, pixels, pixels, Margin);
        pose.Apply(clip, seconds);
        return Draw(new ModelPainter(model, pose, portrait.Yaw), view, portrait, size, background: true);
    }

    private static SKBitmap Draw(ModelPainter painter, View view, Portrait portrait, int size, bool background)
    {
        var picture = new Picture(size, size);
        // Covers every pixel, so it must come before the model. Without it pixels start out
        // transparent.
        if (background)
            Background.Draw(picture, portrait.SkyTop, portrait.SkyBottom);
        painter.Draw(picture, view, Vector3.Lerp(portrait.SkyTop, Vector3.One, 0.3f));
        return picture.ToBitmap();
    }
}
