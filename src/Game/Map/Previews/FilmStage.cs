using OrvikClient.Figures;
using RuvAzor.Data;

namespace OrvikClient.Map;

/// <summary>
/// A creature that performs on a stage of its own. Any scene can have it: while it is there, the scene's cameras and lights rest, and
/// afterwards all is as it was.
/// </summary>
public sealed class FilmStage : Component
{
    private readonly SceneObject root;
    private readonly Node creatureRef;
    private readonly Camera shot;
    private readonly CreatureAnimationView animations;
    private readonly float performInterval = 3.5f;

    [NotCopied]
    private readonly List<Component> resting = [];

    private RenderTarget? picture;
    private (Color Ambient, Color Fog, float FogStart, float FogEnd) light;

    /// <summary>What the camera sees, as large as the screen.</summary>
    public Texture? Picture => picture;

    public void Show(CreatureData data)
    {
        var scene = Engine.Stage;
        light = (scene.Ambient, scene.FogColor, scene.FogStart, scene.FogEnd);
        resting.AddRange(scene.Cameras.Where(x => x.Target == null && (x.Mask & ~Layers.Mask(Layers.UI)) != 0));
        resting.AddRange(scene.Lights.ToArray());
        resting.ForEach(x => x.Enabled = false);
        FitPicture();
        root.SetActive(true);
        animations.Show(data, creatureRef);
        StartRoutine(PerformAsync());
    }

    protected override void OnUpdate() => FitPicture();

    protected override void OnDestroy()
    {
        root.SetActive(false);
        resting.ForEach(x => x.OrNone()?.Enabled = true);
        var scene = Engine.Stage;
        (scene.Ambient, scene.FogColor, scene.FogStart, scene.FogEnd) = light;
        picture?.Dispose();
    }

    private System.Collections.IEnumerator PerformAsync()
    {
        animations.PlayCreatureActivationAnimation(withFx: false);
        while (true)
        {
            yield return Wait.Seconds(performInterval);
            animations.PlayRandomAnimation(withFX: false);
        }
    }

    private void FitPicture()
    {
        var screen = Engine.Screen;
        if (picture?.Width == screen.Width && picture.Height == screen.Height)
            return;
        picture?.Dispose();
        shot.Target = picture = new RenderTarget("film", screen.Width, screen.Height);
    }
}
