using LibCore.Running;
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    private const int QuestsPeriodSec = 5;

    private QuestsLogic Quests => field ??= new QuestsLogic(gameplayLogic);

    public async Task<CompleteQuestRes> CompleteQuestAsync(long dataId)
    {
        var result = Quests.TryCompleteQuest(dataId);
        if (result.IsSuccess)
        {
            await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Quests | ApplyRewardsLogic(result.Rewards));
            await CheckLevelUpAsync(result.Rewards);
        }

        return result;
    }

    /// <summary>Hands quests out and counts the metres that the player walks.</summary>
    private async Task QuestsBackgroundWorkerAsync(CancellationToken cancel)
    {
        var position = ServerProfile.S.LastKnownPosition;
        double walked = 0;
        using var ticks = MainThread.Current.Every(TimeSpan.FromSeconds(QuestsPeriodSec));
        while (true)
        {
            await UpdateQuestsAsync((int)walked);
            walked -= Math.Truncate(walked);
            await ticks.WaitForNextTickAsync(cancel);

            var before = position;
            position = ServerProfile.S.LastKnownPosition;
            double step = before is { } from && position is { } to ? from.DistanceTo(to) : 0;
            if (step <= StaticData.S.Settings.MaxWalkingSpeedMetersPerSec * QuestsPeriodSec)
                walked += step;
        }
    }

    private async Task UpdateQuestsAsync(int walkedMetres)
    {
        try
        {
            var changes = Quests.TryGiveOutNewQuests();
            if (walkedMetres > 0)
                changes |= Quests.OnUserWalked(walkedMetres);
            await SaveAndSendProfileChangesAsync(changes);
        }
        catch (Exception ex)
        {
            Log.LogError("Error in QuestsBackgroundWorkerAsync");
            Log.LogError(ex);
        }
    }
}
