using OrvikClient.Fx;

namespace OrvikClient.Map;

/// <summary>A way to another world.</summary>
public sealed class PortalView : BaseItemView
{
    private readonly ParticleFx selfFX;

    protected override void OnStart() => selfFX.Play();
}
