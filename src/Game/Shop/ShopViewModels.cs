using OrvikClient.UI.Controls;
using RuvAzor.Data;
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

public sealed class ShopVIPViewModel(SingleItemData data) : IListViewModel
{
    public SingleItemData Data => data;

    public object? UserData { get; set; }
}
