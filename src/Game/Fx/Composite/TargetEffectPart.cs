/*
 * Carries settable values that the overrides hand to EffectPart; unlike SourceEffectPart it has no
 * spawnTime.
 */
namespace OrvikClient.Fx;

public sealed class TargetEffectPart : EffectPart
{
    public SpawnDirectionType direction { get; set; }

    public float limitLifeTime { get; set; }

    public override float LimitLifeTime => limitLifeTime;

    public override SpawnDirectionType Direction => direction;
}
