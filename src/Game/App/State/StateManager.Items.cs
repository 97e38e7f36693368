using OrvikClient.Data;
using OrvikClient.Eggs;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <content>Using an item, from the bag or from the map.</content>
public sealed partial class StateManager
{
    /// <summary>Tells what the item is, and uses it if the player wants to and can.</summary>
    /// <param name="rType">The item.</param>
    /// <param name="isConsumableItemController">From the map's icons: the player stays where he is.</param>
    public async Task ConsumeItemAsync(ResourceType rType, bool isConsumableItemController)
    {
        if (GlobalSettings.S.LoadParameters(rType) is not { } item)
        {
            Log.LogError("Resource data not found");
            return;
        }

        // The icon of an item that acted until now is there for another moment, also when it was the last one.
        bool canUse = Client.S.Profile.CheckConsumableItemForUsing(rType, out var data, out _) && ClientProfile.S.GetResource(rType) > 0;
        bool isEgg = rType.IsPetEggItem();
        var answer = canUse
            ? await DialogOverlay.S.ShowModalDialogAsync(rType, item.LocName, item.LocDesc, LocKeys.ui_btClose, isEgg ? LocKeys.ui_btPut : LocKeys.ui_btUse)
            : await DialogOverlay.S.ShowModalDialogAsync(rType, item.LocName, item.LocDesc, LocKeys.ui_btClose);
        if (answer != DialogResultType.SecondButton)
            return;
        if (item.Data is { BeginsBattle: true })
        {
            await BeginBattleFromConsumableItemAsync(data);
            return;
        }

        var result = await Client.S.Profile.UseConsumableItemAsync(rType);
        if (result?.ItemType == ConsumableItemType.PetEgg)
            ClientProfile.S.Base.LastIncubationEggTypeId = result.LastIncubationEggTypeId;
        if (isConsumableItemController)
            CharacterViewController.S?.CastSpell(withFx: false);
        else
            TopPanelOverlay.S.SwitchToWindowMode(MainWindowModeType.Map);
        if (isEgg && !isConsumableItemController)
            PushIncubatorWindow().RunInParrallel(configureAwait: true);
        AnalyticsController.TrackEvent(
            MetricaKeys.activatedConsumableItem,
            new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level),
            new(MetricaKeys.consumableItemType, rType));
    }

    /// <summary>Shows the egg in its nest, once the windows before it have gone.</summary>
    private static async Task PushIncubatorWindow()
    {
        await Frame.Next();
        await Frame.Next();
        WindowManager.S.PushWindowOnce<IncubatorWindow>();
    }
}
