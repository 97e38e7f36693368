using OrvikClient.Helpers;

namespace OrvikClient.Map;

/// <summary>A ring of sparks that turns round the player as far away as he can catch.</summary>
public sealed class MapFxRingView : Component
{
    /// <summary>What turns.</summary>
    private readonly Node RootCenter;

    /// <summary>What stands on the ring, before or behind the middle.</summary>
    private readonly Node[] RadiusPoint = [];

    private readonly ParticleSystem[] fireRing = [];

    /// <summary>Degrees a second.</summary>
    private readonly float SpeedRotation = 50;

    private float radiusRotation = 10;
    private bool active;

    public float RadiusRotation
    {
        get => radiusRotation;
        set
        {
            if (radiusRotation == value)
                return;
            radiusRotation = value;
            foreach (var point in RadiusPoint)
                point.SetZ(point.LocalPosition.Z > 0 ? value : -value);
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

    protected override void OnLateUpdate()
    {
        if (active)
            RootCenter.LocalRotation *= Rotation.FromEuler(0, SpeedRotation * Frame.Delta, 0);
    }
}
