using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>A player as others see him.</summary>
internal static class OpponentRecords
{
    public static PlayerEntityBattleData ToArenaData(this ProfilePackedInfo x) =>
        new() { Id = x.Id, Nickname = x.Nickname, Character_Data_Id = x.CharacterDataId };

    public static DuelistBattleData ToDuelData(this ProfilePackedInfo x) => new(x.ToArenaData())
    {
        Duelist_Points = x.DuelistPoints,
        Damage_Upgrade = x.DamageUpgrade,
        Catching_Time_Upgrade = x.CatchingTimeUpgrade,
        Catching_Distance_Upgrade = x.CatchingDistanceUpgrade,
        Chest_Distance_Upgrade = x.ChestDistanceUpgrade,
    };

    public static PlayerEntityBattleDebugData ToArenaDebugData(this ProfilePackedInfo x) => Fill(new PlayerEntityBattleDebugData(), x);

    public static PlayerEntityDuelistBattleDebugData ToDuelDebugData(this ProfilePackedInfo x)
    {
        var result = Fill(new PlayerEntityDuelistBattleDebugData(), x);
        (result.Duel_Victories_Count, result.Duel_Defeats_Count) = (x.DuelVictoriesCount, x.DuelDefeatsCount);
        return result;
    }

    private static T Fill<T>(T result, ProfilePackedInfo x)
        where T : PlayerEntityBattleDebugData
    {
        (result.Max_Battle_Power, result.Rating, result.Win_Rating) = (x.MaxBattlePower, x.Rating, x.WinRating);
        (result.Victories_Count, result.Defeats_Count) = (x.VictoriesCount, x.DefeatsCount);
        return result;
    }
}
