using RuvAzor.Data;

namespace OrvikClient.Data;

/// <summary>Everything the client knows of a species.</summary>
public sealed record CreatureParams(
    CreatureData Data, CreatureViewParameters View, CreatureTargetParameters Target, CreatureCatchingParameters Catching,
    CreatureBattleParameters Battle)
{
    public long DataRef => Data.DataId;

    public override string ToString() => $"{Data}";
}
