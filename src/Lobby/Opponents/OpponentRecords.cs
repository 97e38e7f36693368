using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>A player as others see him.</summary>
internal static class OpponentRecords
{
    public static PlayerEntityBattleData ToArenaData(this ProfilePackedInfo x) =>
        new() { Id = x.Id, Nickname = x.Nickname, Character_Data_Id = x.CharacterDataId };

    public static DuelistBattleData ToDuelData(this ProfilePackedInfo x) => new(x.ToArenaData())
    {
        Duelist_Points = x.DuelistPoints, Damage_Upgrade = x.DamageUpgrade, Catching_Time_Upgrade = x.CatchingTimeUpgrade,
        Catching_Distance_Upgrade = x.CatchingDistanceUpgrade, Chest_Distance_Upgrade = x.ChestDistanceUpgrade,
    };

    public static PlayerEntityDuelistBattleDebugData ToDebugData(this ProfilePackedInfo x) => new()
    {
        Max_Battle_Power = x.MaxBattlePower, Rating = x.Rating, Win_Rating = x.WinRating, Victories_Count = x.VictoriesCount,
        Defeats_Count = x.DefeatsCount, Duel_Victories_Count = x.DuelVictoriesCount, Duel_Defeats_Count = x.DuelDefeatsCount,
    };
}
