/*
 * Lists creatures in the same row data, but with selectable cells.
 */
using OrvikClient.UI.Controls;

namespace OrvikClient.Collection;

public sealed class TeamCollectionItemsRowView : ListItemsRowView<CollectionItemsRowViewModel, CollectionSelectableItemView, CollectionCreatureViewModel>;
