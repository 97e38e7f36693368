using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.Catching;

/// <content>Tells the rules how the catch ended, and the player what he has won.</content>
public sealed partial class CatchManager
{
    private const string CannotReportKey = "Catching/CannotReport";

    /// <summary>Before the report, which adds it.</summary>
    private bool isFirstCreatureInCollection;

    private long SpeciesId => CreatureParameters!.Data.DataId;

    private ResourceInfo[] SpentResources =>
    [
        new() { Type = ResourceType.ExplosionBomb, Count = MagicAbility.SpentCount },
        new() { Type = ResourceType.FreezeBomb, Count = FreezeAbility.SpentCount },
    ];

    public Task<Result> ProcessResultAsync(bool isWin, bool playerExited, CancellationToken ct) =>
        ShowResultAsync(ReportAsync(isWin), isWin, playerExited, ct);

    /// <summary>Settles the catch with the rules.</summary>
    private async Task<RewardList?> ReportAsync(bool isWin)
    {
        if (DebugMode)
            return null;
        var type = Desc!.cType;
        isFirstCreatureInCollection = type is CatchType.Default or CatchType.Tutorial or CatchType.Auto or CatchType.PowerMeter
            && ClientProfile.S.Collection.Creatures.FirstOrDefault(x => x.DataRef == SpeciesId)?.CollectionState != CreatureCollectionState.Collected;
        switch (type)
        {
            case CatchType.Mission:
                return await Profile.CreatureCatchCompletedAsync(Desc.CampaignType!.Value, Desc.Mission!.Value, SpeciesId, SpentResources, isWin);
            case CatchType.Tutorial:
                var caught = await Profile.TutorialCreatureCatchCompletedAsync(
                    SpeciesId, TutorialManager.S.GetActualCreatureId(SpeciesId), SpentResources, isWin);

                // Together with the creature: whoever closes the game now doesn't meet it again.
                if (isWin)
                    TutorialManager.S.OnCreatureCaptured(CreatureParameters!);
                return caught;
            case CatchType.PointOfInterestCapture:
                var rewards = await CompleteAsync(MapCreatureMode.Default, isPlace: true);
                if (isWin && Desc.MapCreature is { } place)
                    Profile.ProcessPointOfInterestCreatureCaptureSuccess(place);
                return rewards;
            case CatchType.Default:
                return await CompleteAsync(MapCreatureMode.Default);
            case CatchType.RescuedCharacter:
                return await CompleteAsync(MapCreatureMode.RescuedCharacter);
            case CatchType.Exorcism:
                return await CompleteAsync(MapCreatureMode.Exorcism);
            case CatchType.PowerMeter:
                return await CompleteAsync(MapCreatureMode.PowerMeter);
            case CatchType.ExorcismGlobalEvent:
                return await CompleteAsync(MapCreatureMode.ExorcismGlobalEvent);
            default:
                return new RewardList(RewardSourceType.None);
        }

        Task<RewardList?> CompleteAsync(MapCreatureMode mode, bool isPlace = false) =>
            Profile.CreatureCatchCompletedAsync(SpeciesId, type, SpentResources, isWin, mode, isPlace);
    }

    /// <summary>Windows and offers after a catch. A report that failed gives neither, but the way out stays open.</summary>
    private async Task<Result> ShowResultAsync(Task<RewardList?> report, bool isWin, bool playerExited, CancellationToken ct)
    {
        var (isHeard, rewards) = await HearAsync(report, Log, CannotReportKey, CreatureName);
        if (!isHeard)
            return default;
        ct.ThrowIfCancellationRequested();
        RemoveCreature();
        var type = Desc!.cType;
        if (!DebugMode)
            TrackResult(isWin);
        bool isFromMap = type is CatchType.Default or CatchType.PowerMeter or CatchType.RescuedCharacter;
        if (!playerExited && isFromMap)
            SpecialOffersController.S?.ProcessMapCatchingResult(isWin);
        AdsManager.TryCountCatchingForLimits();
        try
        {
            return isWin ? await ShowWinAsync(rewards, ct)
                : playerExited ? default
                : await ShowLossAsync(isFromMap || type == CatchType.PointOfInterestCapture, ct);
        }
        catch (Exception ex) when (ex is not OperationCanceledException)
        {
            Log.LogError(ex);
            return default;
        }
    }

    private async Task<Result> ShowWinAsync(RewardList? rewards, CancellationToken ct)
    {
        var type = Desc!.cType;
        float multiplier = rewards?.RewardsIncreaseMultiplier ?? 1;
        bool isKept = type is CatchType.Default or CatchType.Tutorial or CatchType.PointOfInterestCapture or CatchType.PowerMeter;
        if (isKept)
        {
            int amount = multiplier > 1 ? (int)MathF.Round(multiplier) : 1;
            rewards?.Rewards.Add(new RewardInfo { Type = RewardType.Creature, DataRef = SpeciesId, Amount = amount });
        }

        var args = new CatchWinWindow.WindowArgs
        {
            DataRef = SpeciesId,
            Rewards = rewards,
            IsExorcism = IsExorcism,
            GoesHome = !isKept && !IsExorcism,
            IsFirstCreatureInCollection = isFirstCreatureInCollection,
            IsVideoRewardAvailable = (type is CatchType.Default or CatchType.PowerMeter || IsExorcism) && rewards != null && multiplier == 1,
        };
        await WindowManager.S.PushModalWindowAsync<CatchWinWindow>(args, ct);
        return new Result(false, null, args.IsEnabledGoToCollection);
    }

    private async Task<Result> ShowLossAsync(bool mayOffer, CancellationToken ct)
    {
        if (mayOffer && SpecialOffersController.S?.GetAvailableBombsOffer() is { } offer)
            return new Result(false, offer, false);
        var type = Desc!.cType;
        var args = new CatchLoseWindow.WindowArgs { DataRef = SpeciesId, IsAutoCatching = type == CatchType.Auto, IsPowerMeter = type == CatchType.PowerMeter };
        await WindowManager.S.PushModalWindowAsync<CatchLoseWindow>(args, ct);
        return new Result(args.VideoAdsViewed, null, false);
    }

    private void ReportStart()
    {
        AnalyticsParam creature = new(MetricaKeys.creatureId, SpeciesId);
        if (IsExorcism)
        {
            AnalyticsController.TrackEvent(
                Desc!.cType == CatchType.Exorcism ? MetricaKeys.enteringToExorcism : MetricaKeys.enteringToExorcismGlobalEvent,
                new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level), creature,
                new(MetricaKeys.exorcismAmulet, ClientProfile.S.GetResource(ResourceType.ExorcismAmulet) + 1));
        }
        else if (TutorialManager.TutorialCompleted && Desc!.cType is CatchType.Default or CatchType.PowerMeter)
        {
            AnalyticsController.TrackEvent(
                Desc!.cType == CatchType.Default ? MetricaKeys.defaultCatchingStart : MetricaKeys.powerMeterCatchingStart, creature);
        }
    }

    private void TrackResult(bool isWin)
    {
        AnalyticsParam creature = new(MetricaKeys.creatureId, SpeciesId), level = new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level);
        switch (Desc!.cType)
        {
            case CatchType.PointOfInterestCapture:
                AnalyticsController.TrackEvent(MetricaKeys.poiResult, new(MetricaKeys.type, Desc.POILogicalType), new(MetricaKeys.result, isWin));
                break;
            case CatchType.Exorcism:
                AnalyticsController.TrackEvent(isWin ? MetricaKeys.exorcismIsWon : MetricaKeys.exorcismIsLost, level, creature);
                break;
            case CatchType.ExorcismGlobalEvent:
                AnalyticsController.TrackEvent(isWin ? MetricaKeys.exorcismGlobalEventIsWon : MetricaKeys.exorcismGlobalEventIsLost, level, creature);
                break;
            case CatchType.Default or CatchType.PowerMeter:
                AnalyticsController.TrackEvent(
                    isWin ? MetricaKeys.catchingSuccess : MetricaKeys.catchingFail, new(MetricaKeys.catchType, Desc.cType), creature,
                    new(MetricaKeys.spentExplosionBombs, MagicAbility.SpentCount), new(MetricaKeys.spentFreezingBombs, FreezeAbility.SpentCount));
                break;
            case CatchType.Mission:
                AnalyticsController.TrackEvent(
                    new MetricaKey(MetricaKeys.adventuresMissionResult, $"{Desc.CampaignType}", isWin ? MetricaKeys.completion : MetricaKeys.failure),
                    new(MetricaKeys.campaignId, Desc.Mission!.Value.CampaignRef), new(MetricaKeys.missionId, Desc.Mission.Value.MissionRef));
                break;
        }
    }

    /// <summary>What the player does after a catch.</summary>
    /// <param name="replayNeeded">Tries the same one again.</param>
    /// <param name="requestedSpecialOffer">Sees it on the map.</param>
    /// <param name="goToCollection">Looks at what he has caught.</param>
    public readonly record struct Result(bool replayNeeded, SingleItemData? requestedSpecialOffer, bool goToCollection);
}
