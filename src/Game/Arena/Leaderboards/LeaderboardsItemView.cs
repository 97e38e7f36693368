using OrvikClient.UI.Controls;

namespace OrvikClient.Arena;

/// <summary>A player's row. Who taps on it learns more about him.</summary>
public class LeaderboardsItemView : ListBaseView, IPointerTarget
{
    protected readonly Text lbName;

    private readonly SceneObject pGlow;
    private readonly Text? lbPlace;
    private readonly Text lbScore;
    private readonly Image score;

    [NotCopied]
    private LeaderboardsItemViewModel? data;

    public override int ColumnsCount => 0;

    public override void UpdateItem(IListViewModel viewModel)
    {
        data = Cast<LeaderboardsItemViewModel>(viewModel);
        lbPlace?.Value = $"{data.Place}";
        lbName.Value = data.Name;
        lbScore.Value = $"{data.Data.GetScore()}";
        score.Src = data.ScoreIcon;
        pGlow.SetActive(false);
    }

    public bool Wants(PointerEventKind kind) => kind is PointerEventKind.Down or PointerEventKind.Up or PointerEventKind.Exit or PointerEventKind.Click;

    public void OnPointer(PointerEventKind kind, PointerData pointer)
    {
        if (kind == PointerEventKind.Click)
            DoItemClick(data);
        else
            pGlow.SetActive(kind == PointerEventKind.Down);
    }
}
