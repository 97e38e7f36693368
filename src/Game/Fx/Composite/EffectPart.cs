namespace OrvikClient.Fx;

public abstract class EffectPart : IEffectPart
{
    /// <summary>Goes on until the effect ends by itself.</summary>
    protected const float NoLimit = -1;

    public SceneObject? fxPrefab { get; set; }

    public float scale { get; set; } = 1;

    public SpawnType spawnType { get; set; }

    public virtual SpawnType SpawnType => spawnType;

    /// <summary>Seconds after which it fades.</summary>
    public abstract float LimitLifeTime { get; }

    public abstract SpawnDirectionType Direction { get; }
}
