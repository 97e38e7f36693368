using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>Who fights whom, and what for. A battle in progress is kept as JSON with these names.</summary>
public sealed class BattleDesc
{
    public BattleType BattleType { get; set; }

    public BattleArenaModeType BattleArenaMode { get; set; }

    public MissionDesc? Mission { get; set; }

    public CampaignTypes? CampaignType { get; set; }

    public long? BossBattleDataId { get; set; }

    public PointOfInterestType? POIType { get; set; }

    public long? BossDataId { get; set; }

    /// <summary>What on the map the battle is about.</summary>
    public MapItemDesc? MapItem { get; set; }

    public int? ExplicitArenaId { get; set; }

    public long? MineShaftDataId { get; set; }

    public int PlayerLevel { get; set; }

    public string? PlayerName { get; set; }

    public long PlayerCharacterId { get; set; }

    public float PlayerBattlePower { get; set; }

    public int EnemyLevel { get; set; }

    public long EnemyCharacterId { get; set; }

    /// <summary>Encrypted.</summary>
    public byte[]? EnemyName { get; set; }

    public float EnemyBattlePower { get; set; }

    public BattleCreatureDesc[]? PlayerCreatures { get; set; }

    public BattleCreatureDesc[]? EnemyCreatures { get; set; }

    public override string ToString()
    {
        string enemy = Convert.ToHexString(EnemyName ?? []);
        return FormattableString.Invariant(
            $"[player: {PlayerName} power={PlayerBattlePower:0.00}; enemy: {enemy} power={EnemyBattlePower:0.00}]");
    }
}
