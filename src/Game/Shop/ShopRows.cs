using OrvikClient.UI.Controls;

namespace OrvikClient.Shop;

/// <summary>Greets the player while there is no offer.</summary>
public sealed class ShopHeaderView : ListBaseView
{
    public override int ColumnsCount => 0;

    public override void UpdateItem(IListViewModel viewModel)
    {
    }
}

/// <summary>Things for sale, side by side.</summary>
public sealed class ShopItemsRowView : ListItemsRowView<ShopItemsRowViewModel, ShopSingleItemView, ShopItemViewModel>;

/// <summary>A banner among the goods. A tap on it leads on, a drag moves the list.</summary>
public abstract class ShopBannerView : ListBaseView, IPointerTarget, IStopsPointer
{
    [NotCopied]
    private ScrollView? scrollRect;

    public override int ColumnsCount => 0;

    public bool Wants(PointerEventKind kind) => kind is PointerEventKind.Click or PointerEventKind.BeginDrag or PointerEventKind.Drag or PointerEventKind.EndDrag;

    public bool Stops(Vector2 place) => Rect.LocalRect.Contains(place);

    public void OnPointer(PointerEventKind kind, PointerData data)
    {
        if (kind == PointerEventKind.Click)
            OnPointerClick();
        else
            Engine.Interface.Pointer.Send((scrollRect ??= Node.GetComponentInParent<ScrollView>())?.Owner, kind, data);
    }

    public abstract void OnPointerClick();

    /// <summary>Each second while it is in sight.</summary>
    public abstract void OnSecondsTick();
}
