using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.UI.Controls;

/// <summary>An item on the map's edge: how many can be used, or how long one still acts.</summary>
public sealed class ConsumableItemIcon : Component
{
    private const int MostShown = 99;

    private readonly SceneObject pReadyToUseMode;
    private readonly SceneObject pUsingMode;
    private readonly Image iconActive;
    private readonly Image iconInactive;
    private readonly Text lbCount;
    private readonly Text lbTimer;
    private ResourceType resForActivation;
    private bool isCanBeUsed;

    [NotCopied]
    private ConsumableItemInfo? info;

    /// <summary>Seconds; below 0 when it does not end by the clock.</summary>
    private float timer = -1;

    /// <summary>Gets the item, and whether it can be used now.</summary>
    public event Action<ResourceType, bool>? OnItemClick;

    /// <summary>Its effect has ended, and the icon must be made anew.</summary>
    public bool NeedSwitchState => info != null && timer <= 0;

    public ConsumableItemType ItemType => info?.Type ?? ConsumableItemType.None;

    public void SetReadyToUse(ResourceParameters resData)
    {
        Show(resData, null);
        lbCount.Value = $"x{Math.Min(ClientProfile.S.GetResource(resData.resType), MostShown)}";
    }

    public void SetActivated(ResourceParameters resData, ConsumableItemInfo info)
    {
        Show(resData, info);
        UpdateTimeView();
    }

    public void UpdateTimeView()
    {
        if (info == null)
            return;
        if (info.ActivationsBased is { } activations)
        {
            int? all = StaticData.S.ConsumableItems.FirstOrDefault(info)?.ActivationsCount;
            (lbTimer.Value, timer) = ($"{activations.RemainingActivationsCount} / {all}", 1);
        }
        else if (info.IsInfiniteDuration)
        {
            (lbTimer.Value, timer) = ("", -1);
        }
        else
        {
            float seconds = (float)GameplayTime.SecondsUntil(info.EndActionTimeUTC);
            (lbTimer.Value, timer) = (FormatUtils.FormatTimerOneUnit(MathF.Max(0, seconds)), seconds > 0 ? seconds : -1);
        }
    }

    public void OnClick()
    {
        if (Owner.ActiveInHierarchy)
            OnItemClick?.Invoke(resForActivation, isCanBeUsed);
    }

    private void Show(ResourceParameters resData, ConsumableItemInfo? active)
    {
        Owner.SetActive(true);
        (resForActivation, isCanBeUsed, info) = (resData.resType, active == null, active);
        iconActive.Src = resData.effectIcon;
        iconInactive.Src = resData.defaultIcon;
        pReadyToUseMode.SetActive(active == null);
        pUsingMode.SetActive(active != null);
    }
}
