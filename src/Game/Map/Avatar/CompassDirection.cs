using LibCore.Running;
using OrvikClient.Figures;
using OrvikClient.Helpers;

namespace OrvikClient.Map;

/// <summary>Turns softly to where the compass points, or without one to where the camera looks. A desktop computer's compass points north.</summary>
public sealed class CompassDirection : Component, ICharacterRotation
{
    private const float NearlyThere = 1;

    private static readonly PerGame<bool> ForceCompassUsage = new(() => false);

    private readonly Node rotationRoot;

    /// <summary>Degrees a second.</summary>
    private readonly float maxRotSpeedDeg = 30;

    /// <summary>How many headings are averaged.</summary>
    private readonly int smoothBuffer = 32;

    /// <summary>Degrees that it must be off to begin a turn.</summary>
    private readonly int minMoveAngle = 10;

    [NotCopied]
    private MeanAverageVec? buffer;

    private bool isRotating;
    private bool externalRotationEnabled;

    public bool ExternalRotationEnabled
    {
        get => externalRotationEnabled;
        set
        {
            externalRotationEnabled = value;
            if (value)
                Node.LocalRotation = Quaternion.Identity;
        }
    }

    /// <summary>For all of them, as the player follows the device or not.</summary>
    public static void ChangeCompassUsage(bool enable) => ForceCompassUsage.Value = enable;

    protected override void OnUpdate()
    {
        if (externalRotationEnabled || MapEnvironmentController.S is not { } rig)
            return;

        // Directions are averaged and not their degrees: between 350 and 10 lies north.
        var heading = ForceCompassUsage.Value ? Vector3.UnitZ : rig.MainCamera.Node.Forward with { Y = 0 };
        buffer ??= new MeanAverageVec(smoothBuffer, heading);
        buffer.AddSample(Vector3.Normalize(heading));
        var target = Rotation.Look(buffer.Get());
        if (!isRotating && Rotation.Angle(rotationRoot.Rotation, target) < minMoveAngle)
            return;
        rotationRoot.Rotation = Rotation.Towards(rotationRoot.Rotation, target, maxRotSpeedDeg * Frame.Delta);
        isRotating = Rotation.Angle(rotationRoot.Rotation, target) >= NearlyThere;
    }
}
