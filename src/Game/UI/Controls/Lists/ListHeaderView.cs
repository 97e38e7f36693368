namespace OrvikClient.UI.Controls;

/// <summary>Shows a <see cref="HeaderViewModel"/> or <see cref="HeaderSeparatorViewModel"/>.</summary>
public class ListHeaderView : ListBaseView
{
    private readonly Text? lbHeader;

    public override int ColumnsCount => 0;

    public override void UpdateItem(IListViewModel viewModel)
    {
        if (lbHeader == null)
            return;
        lbHeader.Value = viewModel switch
        {
            HeaderViewModel header => header.Title,
            HeaderSeparatorViewModel separator => separator.Title,
            _ => throw new InvalidCastException(
                $"Cannot cast {viewModel.GetType().Name} to {nameof(HeaderViewModel)} or {nameof(HeaderSeparatorViewModel)}"),
        };
    }
}
