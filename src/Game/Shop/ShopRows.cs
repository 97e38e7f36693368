using OrvikClient.Helpers;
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

/// <summary>Offers side by side, in a list that is broad enough.</summary>
public sealed class ShopOffersRowView : ListBaseView
{
    [NotCopied]
    private readonly List<ShopBannerView> banners = [];

    public override int ColumnsCount => 0;

    public override void UpdateItem(IListViewModel viewModel)
    {
        var row = Cast<ShopOffersRowViewModel>(viewModel);
        Node.DestroyAllChildren();
        banners.Clear();
        float share = 1f / row.Columns, left = (1 - share * row.Offers.Count) / 2, width = share * Rect.Size.X;
        foreach (var (template, offer) in row.Offers)
        {
            var banner = template.Instantiate(Node);
            banner.Rect.SetAnchors(new Vector2(left, 1), new Vector2(left += share, 1));
            banner.Rect.SizeOffset = new Vector2(width / row.Scale - width, row.Height / row.Scale);
            banner.Rect.LocalScale = new Vector3(row.Scale, row.Scale, 1);
            banner.Owner.SetActive(true);
            banner.UpdateItem(offer);
            banners.Add(banner);
        }
    }

    public void OnSecondsTick() => banners.ForEach(static x => x.OnSecondsTick());
}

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
