using OrvikClient.UI.Controls;

namespace OrvikClient.Arena;

/// <summary>One of the best, with a medal.</summary>
public sealed class LeaderboardsTopItemView : LeaderboardsItemView
{
    private readonly Image imgPlace;
    private readonly string[] placePlaceIcons = [];

    /// <summary>Of the player's own name.</summary>
    private readonly Color playerColorLabel = Color.White;

    public override void UpdateItem(IListViewModel viewModel)
    {
        base.UpdateItem(viewModel);
        var data = Cast<LeaderboardsItemViewModel>(viewModel);
        imgPlace.Src = placePlaceIcons[data.Place - 1];
        lbName.Color = data.IsPlayer ? playerColorLabel : Color.White;
    }
}
