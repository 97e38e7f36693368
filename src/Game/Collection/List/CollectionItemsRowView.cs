/*
 * Binds the generic list row to plain creature cells.
 */
using OrvikClient.UI.Controls;

namespace OrvikClient.Collection;

public sealed class CollectionItemsRowView : ListItemsRowView<CollectionItemsRowViewModel, CollectionItemView, CollectionCreatureViewModel>;
