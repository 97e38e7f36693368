/*
 * Works out the placing of an effect's part from its spawn type: the result is either a parent
 * alone or a position with a rotation, and the rest stays null. Unknown values are logged and get
 * a fallback.
 */
namespace OrvikClient.Fx;

public static class ComplexFxParamsExtensions
{
    /// <summary>Where a part of an effect appears. What is not given stays as the template has it.</summary>
    public static void CalcSpawnPosition(
        this IEffectPart part, Node ownerTM, Node refPointTM, Vector3 targetPos, out Node? parent, out Vector3? position,
        out Quaternion? rotation)
    {
        (parent, position, rotation) = (null, null, null);
        switch (part.SpawnType)
        {
            // Place and aim both come from the owner here, not from the reference point.
            case SpawnType.World:
                (position, rotation) = (ownerTM.Position, GetRotation(part.Direction, ownerTM, targetPos));
                return;
            case SpawnType.RefPointLinked:
                parent = refPointTM;
                return;
            case SpawnType.RefPointPositionXYZ or SpawnType.RefPointPositionXZ:
                break;
            // After the log entry it is placed like RefPointPositionXYZ.
            default:
                DebugEx.DefaultLog.LogError($"Unknown spawnType '{part.SpawnType}'");
                break;
        }

        // The XZ type drops the height: a point at (3, 5, 2) gives (3, 0, 2).
        position = part.SpawnType == SpawnType.RefPointPositionXZ ? refPointTM.Position with { Y = 0 } : refPointTM.Position;
        rotation = GetRotation(part.Direction, refPointTM, targetPos);
    }

    public static Quaternion GetRotation(SpawnDirectionType direction, Node parentTM, Vector3 targetPos)
    {
        if (direction == SpawnDirectionType.RotateToTarget)
            return Rotation.Look(targetPos - parentTM.Position);
        // An unknown direction ends up unrotated, as Default does.
        if (direction != SpawnDirectionType.Default)
            DebugEx.DefaultLog.LogError($"Unknown direction '{direction}'");
        return Quaternion.Identity;
    }
}
