using System.Collections;
using OrvikClient.Data;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using OrvikClient.MapUI;
using OrvikClient.Platform;
using OrvikClient.Shop;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MainScreen;

/// <content>What the player has just got: counted in the bar, shown large, or flying by; and messages that rise over everything.</content>
public sealed partial class TopPanelOverlay
{
    private const float LineHeight = 200;

    private readonly Control pReward;
    private readonly InventorySingleItemView rewardView;
    private readonly float fadeTime = 0.5f;
    private readonly float visibleTime = 1;
    private readonly FlyingNumbersSpawner flyingNumbers;
    private readonly MapObtainedClickableItemIndicator obtainedClickableItemIndicatorTemplate;
    private readonly RectNode obtainedClickableItemIndicatorsRoot;
    private readonly AudioClip? refusedSound;

    [NotCopied]
    private readonly Queue<ChangeRequest> reqQueue = new(8);

    private bool isRewardAnimating;

    public enum RequestAnimationMode
    {
        None = 0,

        /// <summary>The bar counts up by itself.</summary>
        PanelOnly = 1,

        /// <summary>The reward is also shown large.</summary>
        PanelAndPreview = 2,
    }

    /// <summary>Counts the bar up for each reward that it shows.</summary>
    public void ShowRewardReceived(RewardList rewards) => ShowRewardReceived(rewards.Rewards);

    public void ShowRewardReceived(IEnumerable<RewardInfo> rewards)
    {
        foreach (var reward in rewards)
        {
            if (reward.Type.TryToResourceType(out _))
                reqQueue.Enqueue(new ChangeRequest(reward, RequestAnimationMode.PanelOnly));
        }

        CheckRewardAnimation();
    }

    /// <summary>A message rises over everything and fades; each further one begins below the others.</summary>
    public void SpawnFlyingText(LocKey text, SpawnMode mode, Color? overrideColor = null) => SpawnFlyingText(Localizer.Get(text), mode, overrideColor);

    public void SpawnFlyingText(string localizedText, SpawnMode mode, Color? overrideColor = null)
    {
        int count = flyingNumbers.Count;
        flyingNumbers.SpawnText(
            PresetType.None, localizedText, mode, count == 0 ? null : new Vector3(0, -LineHeight * count, 0), overrideColor, dontConvertPos: count > 0);
    }

    /// <summary>Tells why something can't be done now.</summary>
    public void Refuse(LocKey reason, Color? overrideColor = null) => Refuse(Localizer.Get(reason), overrideColor);

    public void Refuse(string localizedReason, Color? overrideColor = null)
    {
        SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, refusedSound);
        SpawnFlyingText(localizedReason, SpawnMode.SingleMessage, overrideColor);
    }

    /// <summary>Something that was just got flies by.</summary>
    public void SpawnObtainedClickableItemIndicator(string? icon, int amount, bool showBackground, bool isCurrency)
    {
        var indicator = obtainedClickableItemIndicatorTemplate.Instantiate(obtainedClickableItemIndicatorsRoot);
        indicator.Owner.SetActive(true);
        indicator.SetData(icon, amount, showBackground, isCurrency);
    }

    public void CheckRewardAnimation()
    {
        while (!isRewardAnimating && reqQueue.TryDequeue(out var request))
        {
            if (request.Mode != RequestAnimationMode.PanelAndPreview || !request.Item.Type.TryToResourceType(out var type))
                continue;
            isRewardAnimating = true;
            this.StartThrowingCoroutine(PreviewAsync(type, request.Item.Amount), Fail, () => isRewardAnimating = false);
        }
    }

    private void Fail(Exception error)
    {
        Log.LogError(error);
        isRewardAnimating = false;
    }

    private void ForgetRewards()
    {
        StopAllRoutines();
        reqQueue.Clear();
        isRewardAnimating = false;
        pReward.Owner.SetActive(false);
    }

    private IEnumerator PreviewAsync(ResourceType type, int amount)
    {
        var resource = GlobalSettings.S.LoadParameters(type);
        rewardView.InitSingle(resource?.defaultIcon, amount, useXSymbol: true);
        rewardView.SetFrame(resource);
        pReward.Alpha = 0;
        pReward.Owner.SetActive(true);
        yield return Tween.Run(pReward, fadeTime, t => pReward.Alpha = t).Eased(Ease.InOutCubic);
        yield return Wait.Seconds(visibleTime);
        yield return Tween.Run(pReward, fadeTime, t => pReward.Alpha = 1 - t).Eased(Ease.InOutCubic);
        pReward.Owner.SetActive(false);
    }

    private sealed record ChangeRequest(RewardInfo Item, RequestAnimationMode Mode);
}
