namespace OrvikClient.Fx;

/// <summary>What is seen as long as a buff lasts.</summary>
public sealed class BuffEffectPart : IEffectPart
{
    public SceneObject? fxPrefab { get; set; }

    public float scale { get; set; } = 1;

    public SpawnType spawnType { get; set; }

    public SpawnType SpawnType => spawnType;

    public SpawnDirectionType Direction => SpawnDirectionType.Default;
}
