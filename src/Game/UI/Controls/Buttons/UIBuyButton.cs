/*
 * Holds a caption, a price and whether it can be bought, and draws them on the button it stands
 * on. Each property setter stores its value and redraws everything through UpdateState; Show
 * stores all of them and redraws once. Until OnCreate has run, values are only stored, and
 * OnCreate then draws them. Clicks come in through OnPointer and leave as one of two events.
 */
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Platform;
using RuvAzor.Data;

namespace OrvikClient.UI.Controls;

/// <summary>Stands on a button and gives it a caption and a price. Without a price the caption stands alone.</summary>
public sealed class UIBuyButton : Component, IPointerTarget
{
    private readonly Text? lbTitle;
    private readonly Text? lbCost;
    private readonly Image? icon;
    private PriceType currency = PriceType.SoftCurrency;
    private ResourceType resourceType = ResourceType.BlueCrystals;
    private string text = "";
    private int cost;
    private string realCost = "";
    private bool interactable = true;

    /// <summary>
    /// Lets the properties be set before creation without touching the view.
    /// </summary>
    [NotCopied]
    private bool isCreated;

    public event Action? OnClick;

    /// <summary>It was pressed although it can't be bought now.</summary>
    public event Action? OnDisabledClick;

    public PriceType Currency
    {
        get => currency;
        set => Set(ref currency, value);
    }

    /// <summary>What a price in resources is paid with.</summary>
    public ResourceType ResourceType
    {
        get => resourceType;
        set => Set(ref resourceType, value);
    }

    public string Text
    {
        get => text;
        set => Set(ref text, value);
    }

    /// <summary>Below 1 for no price.</summary>
    public int Cost
    {
        get => cost;
        set => Set(ref cost, value);
    }

    /// <summary>A price in real money, as the store writes it.</summary>
    public string RealCost
    {
        get => realCost;
        set => Set(ref realCost, value);
    }

    public bool Interactable
    {
        get => interactable;
        set => Set(ref interactable, value);
    }

    public bool Wants(PointerEventKind kind) => kind == PointerEventKind.Click;

    /// <summary>
    /// A click while it can't be bought isn't dropped but goes to the other event, so that the
    /// owner can answer it.
    /// </summary>
    public void OnPointer(PointerEventKind kind, PointerData data) => (interactable ? OnClick : OnDisabledClick)?.Invoke();

    /// <summary>Sets everything in one go.</summary>
    public void Show(PriceType currency, ResourceType resourceType, int cost, string realCost, string text, bool interactable)
    {
        (this.currency, this.resourceType, this.cost, this.realCost) = (currency, resourceType, cost, realCost);
        (this.text, this.interactable) = (text, interactable);
        UpdateState();
    }

    public void UpdateState()
    {
        if (!isCreated)
            return;
        GetComponent<Button>()?.Interactable = interactable;
        lbTitle?.Value = text;
        lbTitle?.Owner.SetActive(text.Length > 0);
        // Decides for real money too: a RealCost is seen only if Cost is above 0.
        lbCost?.Owner.SetActive(cost > 0);
        lbCost?.Value = currency == PriceType.Real ? realCost : FormatUtils.FormatPrice(cost);
        ShowIcon();
        // Comes last, since the texts and hidden parts above change the sizes.
        Owner.RecursiveUpdateLayout();
    }

    protected override void OnCreate()
    {
        isCreated = true;
        // A button that is already disabled wins over the stored value; the result is then written
        // back to it by UpdateState.
        interactable &= GetComponent<Button>() is not { Interactable: false };
        UpdateState();
    }

    private void ShowIcon()
    {
        if (icon == null)
            return;
        // A store price brings its currency in its text, so it has no icon.
        bool isShown = cost > 0 && currency != PriceType.Real;
        icon.Owner.SetActive(isShown);
        if (!isShown)
            return;
        icon.Gray = interactable ? 0 : 1;
        // The two currencies have icons as resources of their own; any other price takes the icon
        // of the set resource.
        var paidWith = currency switch
        {
            PriceType.SoftCurrency => ResourceType.SoftCurrency,
            PriceType.HardCurrency => ResourceType.HardCurrency,
            _ => resourceType,
        };
        // Without a resource or its settings, the icon keeps the picture it had.
        if (paidWith != ResourceType.Empty && GlobalSettings.S?.LoadParameters(paidWith) is { } parameters)
            icon.Src = parameters.defaultIcon;
    }

    private void Set<T>(ref T field, T value)
    {
        // Redraws even if the value is the same, layout included, so Show is cheaper for several
        // changes.
        field = value;
        UpdateState();
    }
}
