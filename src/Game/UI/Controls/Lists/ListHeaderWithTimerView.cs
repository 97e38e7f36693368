namespace OrvikClient.UI.Controls;

/// <summary>Shows a <see cref="HeaderWithTimerViewModel"/> and keeps its time right.</summary>
public sealed class ListHeaderWithTimerView : ListBaseView
{
    private readonly Text? lbHeader;
    private readonly Text? lbTimer;

    [NotCopied]
    private HeaderWithTimerViewModel? tViewModel;

    public override int ColumnsCount => 0;

    public override void UpdateItem(IListViewModel viewModel)
    {
        tViewModel = Cast<HeaderWithTimerViewModel>(viewModel);
        lbHeader?.Value = tViewModel.Title;
        ShowTime();
    }

    protected override void OnUpdate() => ShowTime();

    private void ShowTime()
    {
        if (tViewModel != null)
            lbTimer?.Value = tViewModel.GetTimerText();
    }
}
