using OrvikClient.Data;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Collection;

/// <summary>A resource that something costs or brings; a click tells what it is.</summary>
public sealed class UpgradeAbilityItem : Component
{
    private readonly Image icon;
    private readonly Text lbAmount;

    [NotCopied]
    private ResourceParameters? parameters;

    /// <summary>The resource alone.</summary>
    public void UpdateView(ResourceType resourceType, bool useGrayFilter)
    {
        Show(resourceType);
        icon.Gray = useGrayFilter ? 1 : 0;
        icon.Color = Color.White;
        lbAmount.Value = "";
        lbAmount.Owner.SetActive(false);
    }

    /// <summary>What there is of it and what is needed.</summary>
    public void UpdateView(ResPriceData data, int currentAmount, Color? insufficientAmountColor = null)
    {
        Show(data.Type);
        string amount = FormatUtils.FormatPrice(currentAmount);
        bool isMarked = insufficientAmountColor != null && currentAmount < data.Amount;
        lbAmount.Owner.SetActive(true);
        lbAmount.Value = $"{(isMarked ? FormatUtils.Colored(insufficientAmountColor!.Value, amount) : amount)}/{data.Amount}";
    }

    public void OnClick()
    {
        if (parameters is { defaultIcon: { } picture } shown)
            DialogOverlay.S.ShowModalDialogAsync(new DialogIcon(picture), shown.LocName, shown.LocDesc, LocKeys.ui_btClose).RunInParrallel(configureAwait: true);
    }

    private void Show(ResourceType type)
    {
        parameters = GlobalSettings.S.LoadParameters(type);
        icon.Src = parameters?.defaultIcon;
    }
}
