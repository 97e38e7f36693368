using OrvikClient.UI.Controls;
using RuvAzor.Data.Shop;

namespace OrvikClient.Shop;

public sealed class ShopHeaderViewModel : IListViewModel
{
    public object? UserData { get; set; }
}

public sealed class ShopItemViewModel(SingleItemData data)
{
    public SingleItemData Data => data;
}

public sealed class ShopItemsRowViewModel(IEnumerable<ShopItemViewModel> items) : IRowViewModel<ShopItemViewModel>
{
    public List<ShopItemViewModel> Items { get; } = [.. items];

    public object? UserData { get; set; }
}

public sealed class ShopSpecialOfferViewModel(BonusPackData data) : IListViewModel
{
    public BonusPackData Data => data;

    public object? UserData { get; set; }
}

/// <summary>Offers side by side, each with the view that shows it.</summary>
public sealed class ShopOffersRowViewModel(IReadOnlyList<(ShopBannerView Template, IListViewModel Offer)> offers, int columns, float scale) : IListViewModel
{
    /// <summary>What an offer is made for, and what it can do with.</summary>
    private const float UsualWidth = 1080, SmallestWidth = 800;

    public IReadOnlyList<(ShopBannerView Template, IListViewModel Offer)> Offers => offers;

    public int Columns => columns;

    public float Scale => scale;

    public float Height => scale * offers.Max(x => x.Template.Rect.Size.Y);

    public object? UserData { get; set; }

    /// <summary>As many in a row as a list of this width has room for; when they don't fill all rows, the first one is short.</summary>
    public static IEnumerable<IListViewModel> Arrange(IListViewModel[] offers, float width, Func<IListViewModel, ShopBannerView> findTemplate)
    {
        int columns = Math.Min(offers.Length, (int)(width / SmallestWidth));
        if (columns < 2)
            return offers;
        int first = offers.Length % columns;
        float scale = Math.Min(1, width / columns / UsualWidth);
        return new[] { offers[..first] }.Where(x => x.Length > 0).Concat(offers[first..].Chunk(columns))
            .Select(row => new ShopOffersRowViewModel([.. row.Select(x => (findTemplate(x), x))], columns, scale));
    }
}

public sealed class ShopVIPViewModel(SingleItemData data) : IListViewModel
{
    public SingleItemData Data => data;

    public object? UserData { get; set; }
}
