using OrvikClient.UI.Controls;

namespace OrvikClient.Shop;

public sealed class InventoryItemsRowView : ListItemsRowView<InventoryItemsRowViewModel, InventorySingleItemView, InventoryItemViewModel>;
