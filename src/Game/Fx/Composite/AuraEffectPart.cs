/*
 * Sets no limit to its life time and keeps the default direction.
 */
namespace OrvikClient.Fx;

public sealed class AuraEffectPart : EffectPart
{
    public override float LimitLifeTime => NoLimit;

    public override SpawnDirectionType Direction => SpawnDirectionType.Default;
}
