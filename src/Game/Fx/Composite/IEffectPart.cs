/*
 * Read-only view of an effect part, implemented by EffectPart for its subclasses.
 */
namespace OrvikClient.Fx;

public interface IEffectPart
{
    SceneObject? fxPrefab { get; }

    float scale { get; }

    SpawnType SpawnType { get; }

    SpawnDirectionType Direction { get; }
}
