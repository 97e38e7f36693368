using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

public static class BaseBattleDataExtensions
{
    /// <summary>A battle of the player's team against another player's.</summary>
    public static BattleDesc ToBattleDesc<T>(this FullBattleData<T> data, BattleType battleType)
        where T : BaseBattleData, new()
    {
        // A small team is packed with empty places.
        var enemies = (ProfilePackedDataHelper.Deserialize<CollectedCreatureInfo?[]>(data.Team_Data) ?? [])
            .OfType<CollectedCreatureInfo>()
            .Select(x => x.ToBattleDesc())
            .ToArray();
        var players = Client.S.Profile.GetTeamCreaturesByTeamType(battleType.ToBattleTeamType()).Select(x => x.ToBattleDesc()).ToArray();
        var profile = ClientProfile.S;
        return new BattleDesc
        {
            BattleType = battleType,
            BattleArenaMode = battleType.ToBattleArenaModeType(),
            EnemyName = data.BaseBattleData.Nickname,
            EnemyLevel = data.Level,
            EnemyCharacterId = data.BaseBattleData.Character_Data_Id,
            EnemyCreatures = enemies.Length > 0 ? enemies : null,
            EnemyBattlePower = enemies.Sum(x => x.CurrentBattlePower),
            PlayerName = profile.Base.Nickname,
            PlayerLevel = profile.Progress.Level,
            PlayerCharacterId = profile.Base.CharacterDataRef ?? 0,
            PlayerCreatures = players,
            PlayerBattlePower = players.Sum(x => x.CurrentBattlePower),
        };
    }
}
