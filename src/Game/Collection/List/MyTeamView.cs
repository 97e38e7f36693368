using System.Globalization;
using OrvikClient.UI.Controls;

namespace OrvikClient.Collection;

/// <summary>The player's team with its power.</summary>
public sealed class MyTeamView : ListItemsRowView<MyTeamViewModel, CollectionItemView, CollectionCreatureViewModel>
{
    private readonly Text? lbPowerCount;

    public override void UpdateItem(IListViewModel viewModel)
    {
        base.UpdateItem(viewModel);
        var team = Cast<MyTeamViewModel>(viewModel);
        float power = team.BattlePower - (team.ProcessCreaturesUnavailableForGladiatorArena ? team.UnavailableCreaturesBattlePower : 0);
        lbPowerCount?.Value = power.ToString("0", CultureInfo.InvariantCulture);
    }
}
