/*
 * Shows the player's team as a row of creature cells with the team's total power beneath the base
 * row's drawing. A tap on a member can open its information window through ShowTapped.
 */
using System.Globalization;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Collection;

/// <summary>The player's team with its power.</summary>
public sealed class MyTeamView : ListItemsRowView<MyTeamViewModel, CollectionItemView, CollectionCreatureViewModel>
{
    private readonly Text? lbPowerCount;

    /// <summary>For <see cref="ListBaseView.OnItemClick"/>: opens the card of whoever was tapped.</summary>
    public static void ShowTapped(IDynamicScrollViewItemEx row, object? tapped)
    {
        // Empty places have no species and fail the pattern, as do creatures in the Unknown state,
        // so tapping them opens nothing. The window gets a model with upgrades disabled.
        if (tapped is CollectionItemView { CollectionData: { Data: { } species, CollectionState: not CreatureCollectionState.Unknown } })
            WindowManager.S.PushWindowOnce<CreatureInfoPopupWindow>(
                new CreatureInfoPopupWindow.WindowArgs { Model = new PlayerCreatureInfoModel(species, isUpgradesEnabled: false) });
    }

    public override void UpdateItem(IListViewModel viewModel)
    {
        base.UpdateItem(viewModel);
        var team = Cast<MyTeamViewModel>(viewModel);
        // Beaten creatures count only where the arena matters: a team of 900 with 250 beaten shows
        // 650 there and 900 elsewhere.
        float power = team.BattlePower - (team.ProcessCreaturesUnavailableForGladiatorArena ? team.UnavailableCreaturesBattlePower : 0);
        lbPowerCount?.Value = power.ToString("0", CultureInfo.InvariantCulture);
    }
}
