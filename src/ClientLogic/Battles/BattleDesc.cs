using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>
/// Who fights whom, and what for. Whoever begins a battle takes the player's half from <see cref="OfPlayer"/> and adds the enemy. A battle in
/// progress is kept as JSON with these names.
/// </summary>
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

    /// <summary>The player with the team that he has for such a battle.</summary>
    public static BattleDesc OfPlayer(BattleType battleType)
    {
        var player = ClientProfile.S;
        var battle = new BattleDesc
        {
            BattleType = battleType,
            BattleArenaMode = battleType.ToBattleArenaModeType(),
            PlayerName = player.Base.Nickname,
            PlayerLevel = player.Progress.Level,
            PlayerCharacterId = player.Base.CharacterDataRef ?? 0,
        };
        battle.UpdatePlayerTeam();
        return battle;
    }

    /// <summary>Called when the player has changed his team before the battle.</summary>
    public void UpdatePlayerTeam()
    {
        PlayerCreatures = [.. Client.S.Profile.GetTeamCreaturesByTeamType(BattleType.ToBattleTeamType()).Select(x => x.ToBattleDesc())];
        PlayerBattlePower = PlayerCreatures.Sum(x => x.CurrentBattlePower);
    }

    /// <summary>Enemies without a person behind them are known by their leader, or by the first of those who have none.</summary>
    public CreatureData? FindLeader() =>
        EnemyCreatures?.MaxBy(static x => x.IsLeader) is { } leader ? StaticData.S.Creatures.GetValueOrDefault(leader.DataRef) : null;

    public override string ToString()
    {
        string enemy = Convert.ToHexString(EnemyName ?? []);
        return FormattableString.Invariant(
            $"[player: {PlayerName} power={PlayerBattlePower:0.00}; enemy: {enemy} power={EnemyBattlePower:0.00}]");
    }
}
