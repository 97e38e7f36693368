using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

// Arena and gladiators. A defeat ends a row of gladiator victories only when the player takes or gives up what it is worth.
public sealed partial class ServerProfileController
{
    public Task<bool> ProcessArenaOpponentChange() => PayForOpponentChangeAsync(StaticData.S.Settings.ArenaBattleOpponentChangeResPrice);

    public Task<bool> ProcessGladiatorArenaOpponentChange() =>
        PayForOpponentChangeAsync(StaticData.S.Settings.GladiatorArenaBattleOpponentChangeResPrice);

    public int GetSequentialArenaVictories() => ServerProfile.S.Progress.SequentialArenaVictories;

    public int GetSequentialDuelVictories() => ServerProfile.S.Progress.SequentialDuelVictories;

    public int GetSequentialGladiatorArenaVictories() => ServerProfile.S.Progress.SequentialGladiatorArenaVictories;

    public GladiatorArenaVictorySettings? GetCurrentGladiatorArenaRewardData()
    {
        int index = GetSequentialGladiatorArenaVictories() - 1;
        var table = StaticData.S.GladiatorArenaSettings;
        if (index < 0)
            return null;
        return index < table.Length ? table[index] : Refuse(
            $"Cumalitve gladiator arena victories {index} exceed gladiator arena battles limit {table.Length}!", table.LastOrDefault());
    }

    public async Task<bool> ClaimGladiatorArenaReward(bool payForSavingRewards)
    {
        if (GetCurrentGladiatorArenaRewardData() is not { } reward)
            return false;
        if (payForSavingRewards && !TryPay(reward.RewardSavingCurrencyType, reward.RewardSavingCost))
            return false;
        ServerProfile.S.ChangeResource(ResourceType.GladiatorPoints, reward.GladiatorPoints);
        await ForfeitGladiatorArenaReward();
        return true;
    }

    public Task ForfeitGladiatorArenaReward()
    {
        var progress = ServerProfile.S.Progress;
        progress.SequentialGladiatorArenaVictories = 0;
        progress.SequentialGladiatorArenaUnavailableCreaturesList.Clear();
        return SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Progress);
    }

    public async Task DebugChangeConsecutiveVictoriesCount(int battleType, int victoriesCount)
    {
        var progress = ServerProfile.S.Progress;
        switch ((BattleType)battleType)
        {
            case BattleType.GladiatorArena:
                progress.SequentialGladiatorArenaVictories = victoriesCount;
                break;
            case BattleType.Duel:
                progress.SequentialDuelVictories = victoriesCount;
                break;
            case BattleType.Arena:
                progress.SequentialArenaVictories = victoriesCount;
                break;
            default:
                throw new ArgumentException($"Unknown battle type {battleType}");
        }

        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Progress);
    }

    private static async Task<bool> PayForOpponentChangeAsync(ResPriceData? price)
    {
        if (!TryPay(price))
            return false;
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Progress);
        return true;
    }

    private static void SettleArena(bool isWin)
    {
        var progress = ServerProfile.S.Progress;
        if (ServerProfile.S.Tutorial.IsTutorialActive)
            return;
        _ = isWin ? progress.ArenaWins++ : progress.ArenaLoses++;
        progress.SequentialArenaVictories = isWin ? progress.SequentialArenaVictories + 1 : 0;
    }

    private static void SettleGladiatorArena(bool isWin, List<long>? killedCreatures)
    {
        var progress = ServerProfile.S.Progress;
        if (!isWin)
        {
            progress.GladiatorArenaLosses++;
            return;
        }

        progress.GladiatorArenaWins++;
        progress.SequentialGladiatorArenaVictories++;
        foreach (long creature in killedCreatures ?? [])
            progress.GladiatorArenaRegisterUnavailableCreature(creature);
    }
}
