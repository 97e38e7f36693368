namespace RuvAzor.Data;

public static class CollectedCreatureInfoExtensions
{
    public static CreatureAbilityInfo? GetAbility(this CollectedCreatureInfo? c, CreatureAbilityType t) =>
        c == null ? null : Array.Find(c.Abilities, x => x.Type == t);

    public static int GetAbilityLevel(this CollectedCreatureInfo? c, CreatureAbilityType t) => c.GetAbility(t)?.Level ?? 0;
}
