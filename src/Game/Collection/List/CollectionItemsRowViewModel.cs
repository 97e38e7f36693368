/*
 * Carries the creatures of one list row to its row view, plus a free slot for the list's user.
 */
using OrvikClient.UI.Controls;

namespace OrvikClient.Collection;

/// <summary>One row of creatures.</summary>
public sealed class CollectionItemsRowViewModel : IRowViewModel<CollectionCreatureViewModel>
{
    public List<CollectionCreatureViewModel> Items { get; init; } = [];

    public object? UserData { get; set; }
}
