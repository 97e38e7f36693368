namespace RuvAzor.Data;

public static class AbilityEffectDataExtensions
{
    /// <summary>The figures that any of the effects needs.</summary>
    public static AbilityParamsType GetParams(this AbilityEffectData[] effects) =>
        effects.Aggregate(AbilityParamsType.None, (sum, effect) => sum | effect.ParamsClass);
}
