/*
 * Carries settable values for an effect part; the overrides hand them to the abstract members of
 * EffectPart.
 */
namespace OrvikClient.Fx;

public sealed class SourceEffectPart : EffectPart
{
    public SpawnDirectionType direction { get; set; }

    public SourceSpawnTime spawnTime { get; set; } = SourceSpawnTime.FxEvent;

    /// <summary>
    /// Starts at 0, not at NoLimit, until set.
    /// </summary>
    public float limitLifeTime { get; set; }

    public override float LimitLifeTime => limitLifeTime;

    public override SpawnDirectionType Direction => direction;
}
