namespace RuvAzor.Host;

/// <summary>What a player sees of a profile when there are two to choose from.</summary>
public sealed class ProfileSelectInfo
{
    public string Nickname { get; set; } = "";

    public int Level { get; set; }

    public DateTime ChangeDateUTC { get; set; }

    public int CollectedCreatureInstancesCount { get; set; }

    public int HardCurrency { get; set; }

    public override string ToString() => FormattableString.Invariant($"[{Nickname} ({Level}) ChangeDate={ChangeDateUTC}]");
}
