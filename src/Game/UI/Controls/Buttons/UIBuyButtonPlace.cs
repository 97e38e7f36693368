/*
 * Keeps the price, text and interactable state of a buy button and shows them on the button once
 * it exists. The values live in this place's own fields, so they can be set before the button is
 * created and stay after it is destroyed. Each setter stores its value and pushes the whole state
 * through UpdateState, which does nothing while there is no button. Clicks on the button are
 * passed on as this place's own events.
 */
using OrvikClient.Helpers;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.UI.Controls;

/// <summary>
/// The place of a button with a price: <c>&lt;UIBuyButtonPlace name="btBuy" itemPrefab="UIBuyButton" onClick="OnBuyClick"/&gt;</c>.
/// </summary>
public sealed class UIBuyButtonPlace : ControlPlacement
{
    private PriceType currency = PriceType.SoftCurrency;
    private ResourceType resourceType = ResourceType.BlueCrystals;
    private string text = "";
    private int cost;
    private string realCost = "";
    private bool interactable = true;

    [NotCopied]
    private UIBuyButton? button;

    public event Action? OnClick;

    public event Action? OnDisabledClick;

    public PriceType Currency
    {
        get => currency;
        set => Set(ref currency, value);
    }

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

    public int Cost
    {
        get => cost;
        set => Set(ref cost, value);
    }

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

    /// <summary>A price in some resource; none for no price.</summary>
    public ResPriceData? ResourcePrice
    {
        // Writes the three fields directly, so the button is shown once with a matching set
        // instead of three times with mixed ones; null gives soft currency at cost 0.
        set
        {
            (currency, resourceType, cost) = value == null
                ? (PriceType.SoftCurrency, ResourceType.BlueCrystals, 0)
                : (PriceType.Resource, value.Type, value.Amount);
            UpdateState();
        }
    }

    /// <summary>Shows everything on the button again.</summary>
    public void UpdateState() => button?.Show(currency, resourceType, cost, realCost, text, interactable);

    protected override void OnAfterCreated(SceneObject control)
    {
        button = control.GetExistingComponent<UIBuyButton>();
        if (button == null)
            return;
        // The lambda reads the event at click time, so those who subscribe after the button is
        // created are called too.
        button.OnClick += () => OnClick?.Invoke();
        button.OnDisabledClick += () => OnDisabledClick?.Invoke();
        UpdateState();
    }

    protected override void OnBeforeDestroy(SceneObject control) => button = null;

    protected override void OnAfterEdited()
    {
        base.OnAfterEdited();
        UpdateState();
    }

    private void Set<T>(ref T field, T value)
    {
        // Does not compare with the old value: setting the same one shows the button again.
        field = value;
        UpdateState();
    }
}
