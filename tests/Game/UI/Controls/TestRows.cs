/*
 * Supplies small rows and models for the list tests. Rows gives every index the same prefab and
 * height and gets its model from a function, while WordsRow spreads a model's words over its
 * WordView items, each of which reports its own click.
 */
using OrvikClient.UI.Controls;

namespace GameTests.UI.Controls;

/// <summary>A row of words, each of them a button of its own.</summary>
internal sealed class WordsRow : ListItemsRowView<WordsModel, WordView, string>;

internal sealed class WordsModel : IRowViewModel<string>
{
    public List<string> Items { get; init; } = [];

    public object? UserData { get; set; }
}

internal sealed class WordView : ScrollableItem, IListRowItemView<string>
{
    public Action<IListRowItemView<string>>? OnItemClick { get; set; }

    public ScrollView? ScrollRect { get; set; }

    public string Word { get; private set; } = "";

    protected override ScrollView? MyScrollRect => ScrollRect;

    public void SetData(string data) => Word = data;

    protected override void OnClick(PointerData data) => OnItemClick?.Invoke(this);
}

/// <summary>Rows for a list, all of one kind.</summary>
internal sealed class Rows(ListBaseView prefab, float height, Func<int, IListViewModel> model) : IDynamicScrollViewItemProviderEx
{
    public event Action? OnItemsUpdated;

    public int TotalCount { get; private set; }

    public void SetCount(int count)
    {
        // The count is set before the event, so a listener that asks for it sees the new one.
        TotalCount = count;
        OnItemsUpdated?.Invoke();
    }

    /// <summary>
    /// Nothing is cached, so a function that builds a model runs again at each request.
    /// </summary>
    public IListViewModel GetItemData(int index) => model(index);

    public ListBaseView GetItemPrefab(int index) => prefab;

    public float GetItemHeight(int index) => height;
}
