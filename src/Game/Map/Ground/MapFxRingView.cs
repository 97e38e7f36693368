using OrvikClient.Helpers;

namespace OrvikClient.Map;

/// <summary>A ring of fires that run round the player as far away as he can catch.</summary>
public sealed class MapFxRingView : Component
{
    /// <summary>What turns.</summary>
    private readonly Node RootCenter;

    /// <summary>Degrees a second.</summary>
    private readonly float SpeedRotation = 50;

    [NotCopied]
    private ParticleSystem[] fireRing = [];

    private float radiusRotation;
    private bool active;

    public float RadiusRotation
    {
        get => radiusRotation;
        set
        {
            if (radiusRotation == value)
                return;
            radiusRotation = value;
            foreach (var fire in fireRing)
                fire.Node.SetZ(fire.Node.LocalPosition.Z > 0 ? value : -value);
        }
    }

    public void PlayFxRing()
    {
        active = true;
        foreach (var system in fireRing)
            system.Play();
    }

    public void StopFxRing()
    {
        active = false;
        foreach (var system in fireRing)
            system.StopEmitting();
    }

    protected override void OnCreate() => fireRing = [.. Owner.GetComponentsInChildren<ParticleSystem>(includeInactive: true)];

    protected override void OnLateUpdate()
    {
        if (active)
            RootCenter.LocalRotation *= Rotation.FromEuler(0, SpeedRotation * Frame.Delta, 0);
    }
}
