using OrvikClient.App;
using OrvikClient.Catching;
using OrvikClient.Fx;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <content>The ways to catch it: by hand in its own scene, or here by the avatar alone.</content>
public sealed partial class MapCreatureInfoPanel
{
    private static readonly Vector2 AutoCatchingTooltipOffset = new(0, -60);

    [NotCopied]
    private readonly Random rnd = Engine.Current.Luck;

    /// <summary>A catch is being prepared: a second press would pay twice.</summary>
    private bool isStarting;

    /// <summary>The avatar catches it: until that is over, the panel stays.</summary>
    [NotCopied]
    public bool IsAutoCatchingStarted { get; private set; }

    public override bool CanClose => !IsAutoCatchingStarted;

    public void OnCatchClick()
    {
        if (IsAutoCatchingStarted || isStarting)
            return;
        if (!TutorialManager.TutorialActive && IsExorcism && ClientProfile.S.GetResource(ResourceType.ExorcismAmulet) < 1)
        {
            DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, LocKeys.warningAmuletIsNeeded, LocKeys.ui_btClose).RunInParrallel(configureAwait: true);
            return;
        }

        BeginCatchAsync(isBonusActivated ? StaticData.S.Settings.AmuletBonusSettings.CatchAddTimeSec : 0).RunInParrallel(configureAwait: true);
    }

    public void OnAutoCatchingClick()
    {
        if (IsAutoCatchingStarted || isStarting)
            return;
        var data = creature.Data;
        int caught = Collected?.CaughtByHandCount ?? 0, level = data.GetAutoCatchingLevel(caught);
        if (level > 0)
            CreatureAutoCatching(data.DataId, rnd.RandomPercent() <= GetAutoCatchingProbability(level)).RunInParrallel(configureAwait: true);
        else
            WindowManager.S.ShowOverlay<TooltipOverlay>()?.ShowTooltipByLocKey(
                pAutoCatching.Node as RectNode,
                AutoCatchingTooltipOffset,
                LocKeys.autoCatchingTooltipTitle,
                LocKeys.autoCatchingNotEnoughStudiedInfo,
                LocTag.Amount.To(Math.Max(0, data.AutoCatchingAmount.FirstOrDefault() - caught)));
    }

    public void OnExorcismInfoClick()
    {
        if (IsExorcism)
            ShowPossibleRewards(creature.Data.RewardsForExorcism, LocKeys.informationText);
    }

    private CatchType GetCurrentCatchType() => TutorialManager.TutorialActive ? CatchType.Tutorial : creatureMode switch
    {
        MapCreatureMode.RescuedCharacter => CatchType.RescuedCharacter,
        MapCreatureMode.Exorcism => CatchType.Exorcism,
        MapCreatureMode.PowerMeter => CatchType.PowerMeter,
        MapCreatureMode.ExorcismGlobalEvent => CatchType.ExorcismGlobalEvent,
        _ => CatchType.Default,
    };

    private AIBehaviourType ChooseBehaviour(CreatureMapView view)
    {
        if (TutorialManager.TutorialActive)
            return AIBehaviourType.Behaviour_Default;
        if (creatureMode == MapCreatureMode.PowerMeter)
            return AIBehaviourType.Behaviour_PowerMeter;
        float attackPercent = (view.Info as MapItemInfo)?.FindGroupData()?.CatchWithAttackPercent ?? 0;
        return creatureMode == MapCreatureMode.RescuedCharacter || IsExorcism || rnd.RandomPercent() <= attackPercent
            ? AIBehaviourType.Behaviour_WithAttack
            : AIBehaviourType.Behaviour_Default;
    }

    /// <summary>Goes to the creature, once the rules agree.</summary>
    private async Task BeginCatchAsync(float additionalSeconds)
    {
        isStarting = true;
        try
        {
            if (TutorialManager.TutorialActive)
                AnalyticsController.TrackEvent(TutorialManager.IsFirstCatch ? MetricaKeys.tut1stCreatureCatch : MetricaKeys.tut2ndCreatureBeginCatch);
            if (!await GameManager.S.CheckBeginCatchPermissionsAsync() || View is not { } view)
                return;
            var desc = Describe(view, GetCurrentCatchType());
            desc.AIBehaviour = ChooseBehaviour(view);
            desc.ShowInterstitial = TutorialManager.TutorialCompleted;
            if (!await Client.S.Profile.MapCreatureCatchBeginAsync(view.Data!.DataId, desc.cType, view.Info!.ToDesc()))
                return;
            desc.AdditionalSeconds = additionalSeconds + await UseAmuletOfTimeAsync(desc.cType);
            StateManager.S.SwitchToCreatureCatchAsync(desc).RunInParrallel(configureAwait: true);
        }
        finally
        {
            isStarting = false;
        }
    }

    private CatchDesc Describe(CreatureMapView view, CatchType type) =>
        new() { Distance = Distance, MapCreature = view.Info!.ToDesc(), cType = type, Parameters = view.Parameters };

    /// <summary>Seconds that an amulet adds to a catch. Where somebody is only set free, none is used.</summary>
    private static float FindAmuletTime(CatchType type) =>
        type is CatchType.Default or CatchType.PowerMeter ? FindActiveAmuletOfTime()?.AdditionalCatchTimeSeconds ?? 0 : 0;

    private static async Task<float> UseAmuletOfTimeAsync(CatchType type) =>
        FindAmuletTime(type) is > 0 and var seconds
        && await Client.S.Profile.ReduceConsumableItemActivationsCountAsync(ConsumableItemType.CatchIncreasedTime)
            ? seconds
            : 0;

    private async Task CreatureAutoCatching(long dataRef, bool isWin)
    {
        if (View is not { } view)
            return;
        IsAutoCatchingStarted = true;
        try
        {
            view.SetDisapperType(isWin ? DisapperType.Caught : DisapperType.RunAway);
            Window?.LowerMapInfoPanel();
            await Frame.Delay(0.5f);
            float castTime = CharacterViewController.S?.CastSpell(withFx: true) ?? 0;
            await Frame.Delay(0.6f * castTime);
            TopPanelOverlay.S.SpawnFlyingText(
                isWin ? LocKeys.catchCompletedText : LocKeys.catchFailedText,
                SpawnMode.SingleMessage,
                isWin ? UIGlobals.S.cCatchingSuccessfulColor : UIGlobals.S.cCatchingFailedColor);
            await Frame.Delay(0.4f * castTime);
            AnalyticsController.TrackEvent(MetricaKeys.autoCatchingStart);
            if (await Client.S.Profile.MapCreatureCatchBeginAsync(dataRef, CatchType.Auto, view.Info!.ToDesc()))
                await ShowAutoCatchingResultAsync(dataRef, isWin);
        }
        finally
        {
            IsAutoCatchingStarted = false;
            Window?.HideMapInfoPanel(instant: false, resumeUserEvents: false);
        }
    }

    private static async Task ShowAutoCatchingResultAsync(long dataRef, bool isWin)
    {
        var rewards = await Client.S.Profile.CreatureCatchCompletedAsync(dataRef, CatchType.Auto, [], isWin, MapCreatureMode.Default, isPOICapture: false);
        if (rewards == null || !isWin)
        {
            AnalyticsController.TrackEvent(MetricaKeys.catchingFail, new AnalyticsParam(MetricaKeys.catchType, CatchType.Auto));
            await WindowManager.S.PushModalWindowAsync<CatchLoseWindow>(new CatchLoseWindow.WindowArgs { DataRef = dataRef, IsAutoCatching = true });
            return;
        }

        float multiplier = rewards.RewardsIncreaseMultiplier;
        rewards.Rewards.Add(new RewardInfo { Type = RewardType.Creature, DataRef = dataRef, Amount = multiplier > 1 ? (int)MathF.Round(multiplier) : 1 });
        AnalyticsController.TrackEvent(MetricaKeys.catchingSuccess, new(MetricaKeys.catchType, CatchType.Auto), new(MetricaKeys.creatureId, dataRef));
        await WindowManager.S.PushModalWindowAsync<CatchWinWindow>(new CatchWinWindow.WindowArgs { DataRef = dataRef, Rewards = rewards, IsVideoRewardAvailable = multiplier == 1 });
    }

}
