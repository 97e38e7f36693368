namespace OrvikClient.UI.Controls;

/// <summary>Shows an <see cref="EmptyViewModel"/>: nothing.</summary>
public sealed class ListEmptyView : ListBaseView
{
    public override int ColumnsCount => 0;

    public override void UpdateItem(IListViewModel viewModel)
    {
    }
}
