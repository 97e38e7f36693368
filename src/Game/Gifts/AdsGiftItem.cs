using OrvikClient.Data;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Gifts;

/// <summary>One of the three gifts. A click tells what may be in it.</summary>
public sealed class AdsGiftItem : Component
{
    private readonly Image icon;
    private readonly SceneObject checkmark;
    private readonly SceneObject btApply;
    private readonly SceneObject btVideo;

    [NotCopied]
    private AdsGiftSlotType slot;

    [NotCopied]
    private IRewardData[] rewards = [];

    public event Action<AdsGiftSlotType>? OnApply;

    public event Action<AdsGiftSlotType>? OnWatchVideo;

    /// <param name="gift">Whose gift it is.</param>
    /// <param name="info">How it is with this one.</param>
    /// <param name="isFree">The first one is.</param>
    public void UpdateState(AdsGiftData gift, AdsGiftSlotInfo info, bool isFree)
    {
        slot = info.AdsGiftSlotType;
        rewards = [.. gift.Slots[slot.ToArrayIndex()].ItemsList.SelectMany(x => x.HasMultipleItems ? x.RandomItems!.ItemsList : [x])];
        var looks = GlobalSettings.S.AdsGifts[gift];
        icon.Src = slot switch
        {
            AdsGiftSlotType.Slot1 => looks?.slotIcon1,
            AdsGiftSlotType.Slot2 => looks?.slotIcon2,
            _ => looks?.slotIcon3,
        };
        checkmark.SetActive(info.IsRewarded);
        btApply.SetActive(!info.IsRewarded && isFree);
        btVideo.SetActive(!info.IsRewarded && !isFree);
    }

    public void OnClick() => WindowManager.S.PushWindowOnce<ChestInfoWindow>(new ChestInfoWindow.WindowArgs
    {
        Rewards = rewards,
        Title = Localizer.Get(LocKeys.treasureText),
        Info = Localizer.Get(LocKeys.possibleRewards),
    });

    public void OnApplyClick() => OnApply?.Invoke(slot);

    public void OnWatchVideoClick() => OnWatchVideo?.Invoke(slot);
}
