using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MainScreen;

/// <content>What the player hears of once the map is there.</content>
public sealed partial class MainWindow
{
    private static readonly UiUserEvent[] DeferredEvents =
    [
        UiUserEvent.SelectCharacter, UiUserEvent.SlideToLookAroundHint, UiUserEvent.InventoryButtonHint, UiUserEvent.ForChangingCharacterHintEvent,
        UiUserEvent.UpdatingGameReward, UiUserEvent.UpdateNotice, UiUserEvent.VIPOffer, UiUserEvent.BannerCollection, UiUserEvent.BannerArena, UiUserEvent.BannerCampaign,
        UiUserEvent.BannerDuskWorld, UiUserEvent.BannerExorcism, UiUserEvent.BannerIncubator,
    ];

    private static readonly LocKey[] MovementHints = [new("Map/Movement/Hint1"), new("Map/Movement/Hint2"), new("Map/Movement/Hint3")];

    [NotCopied]
    private readonly OneAtATime amuletBonus = new();

    /// <summary>The map can be seen.</summary>
    public void ReportLoadCompleted()
    {
        Log.Log("ReportLoadCompleted");
        GameFullyLoaded = true;
        if (TutorialManager.TutorialActive)
            return;
        TryResumeUserEvents();
        if (MapLocationController.S is { MapLayer: MapLayerType.StoneWorld })
            ShowMovementHint();
    }

    /// <summary>The stone world explains itself during the first visits.</summary>
    private static void ShowMovementHint()
    {
        var tutorial = ClientProfile.S.Tutorial;
        int next = tutorial.DuskMovementHintShown;
        if (next < 0 || next >= MovementHints.Length)
            return;
        TutorialOverlay.S.ShowTutorialMessage(MovementHints[next], TutorialOverlay.MessageType.Dialog, showMentor: false);
        Client.S.Profile.SetTutorialHintsState(tutorial.CompletedHints, next + 1);
        UserEventsQueue.S?.SuspendProcessing();
    }

    /// <summary>Every player gets it once, and hears of it.</summary>
    private static async Task GiveAmuletBonusAsync()
    {
        if (ClientProfile.S.Items.AmuletBonus == null)
            await Client.S.Profile.TryActivateAmuletBonusAsync();
        UserEventsQueue.S?.TryAddEvent(UiUserEvent.AmuletBonusWindow);
    }

    private void TryResumeUserEvents()
    {
        if (!GameFullyLoaded || TutorialManager.TutorialActive || UserEventsQueue.S is not { } queue)
            return;
        foreach (var deferred in DeferredEvents)
            queue.TryAddEvent(deferred);
        amuletBonus.RunAsync(GiveAmuletBonusAsync).RunInParrallel(configureAwait: true);
        queue.RemoveAll(UiUserEvent.BonusPack);
        foreach (var pack in StaticData.S.RemoteGameData.BonusPacks ?? [])
        {
            if (pack.Category != ShopCategoryType.EnergyRestorationOffer)
                queue.TryAddEvent(UiUserEvent.BonusPack, new BonusPackEvent.Args(pack));
        }

        queue.ResumeProcessing();
    }
}
