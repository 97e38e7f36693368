namespace OrvikClient.Fx;

/// <summary>What flies from the owner to the target.</summary>
public sealed class MovingEffectPart
{
    public SceneObject? fxPrefab { get; set; }

    public float scale { get; set; } = 1;
}
