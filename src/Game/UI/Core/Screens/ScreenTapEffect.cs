using OrvikClient.Fx;
using OrvikClient.Helpers;
using OrvikClient.UI.Controls;

namespace OrvikClient.UI.Core;

/// <summary>A little sparkle where the player lifts a finger, unless the picture has to be cheap.</summary>
public sealed class ScreenTapEffect : Component
{
    private const int Reserve = 10;

    [NotCopied]
    private ParticleFx? tapFxRef;

    [NotCopied]
    private MultiObjectPool? fxPool;

    protected override void OnStart()
    {
        tapFxRef = UIGlobals.S?.ScreenTapParticleFx;
        if (tapFxRef == null)
            return;
        fxPool = new MultiObjectPool(WindowManager.S.ScreenTapFxRoot!.Owner, onCreate: x => x.SetLayerRecursive(Layers.UI));
        fxPool.Reserve(tapFxRef, Reserve);
    }

    protected override void OnUpdate()
    {
        if (tapFxRef == null || Engine.Screen.QualityLevel == 0 || !WindowManager.IsUserAnythereClicked())
            return;
        var effect = fxPool!.LockObj(tapFxRef)!;
        effect.Owner.SetActive(true);
        WindowManager.S.ScreenTapFxRoot!.AddChildResetPRS(effect);
        effect.Node.Position = new Vector3(WindowManager.S.UICanvasScaler.FromPixels(Engine.Input.Touches[0].Position), 0);
        effect.Play(returnToPool: true, limitLifetime: 0);
        foreach (var system in effect.Particles)
            system.Clock = Engine.Frame.Unscaled;
    }
}
