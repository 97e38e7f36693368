using OrvikClient.Figures;
using OrvikClient.Helpers;

namespace OrvikClient.Map;

/// <summary>Turns softly to where the camera looks; a computer has no compass that knows better.</summary>
public sealed class CompassDirection : Component, ICharacterRotation
{
    private const float NearlyThere = 1;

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

    protected override void OnUpdate()
    {
        if (externalRotationEnabled || MapEnvironmentController.S is not { } rig)
            return;

        // Directions are averaged and not their degrees: between 350 and 10 lies north.
        var heading = rig.MainCamera.Node.Forward with { Y = 0 };
        buffer ??= new MeanAverageVec(smoothBuffer, heading);
        buffer.AddSample(Vector3.Normalize(heading));
        var target = Rotation.Look(buffer.Get());
        if (!isRotating && Rotation.Angle(Node.Rotation, target) < minMoveAngle)
            return;
        Node.Rotation = Rotation.Towards(Node.Rotation, target, maxRotSpeedDeg * Frame.Delta);
        isRotating = Rotation.Angle(Node.Rotation, target) >= NearlyThere;
    }
}
