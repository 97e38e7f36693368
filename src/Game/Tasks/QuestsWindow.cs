/*
 * Lists the quests of one world in a fixed set of rows, with a tab for each of two worlds.
 * SwitchQuestsByLayer sets the layer, tabs and picture and then calls UpdateItems, which fills the
 * rows from the profile. From OnAfterShow to OnBeforeHide the window also listens for profile
 * updates and refills the rows of the current layer when quests have changed.
 */
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Tasks;

/// <summary>The day's quests, of one world at a time.</summary>
public sealed class QuestsWindow : PopupWindow
{
    private readonly RectNode itemsRoot;
    private readonly QuestListItem questListItemTemplate;
    private readonly UIButtonTab tabGround;
    private readonly UIButtonTab tabStoneWorld;
    private readonly Image world;

    [NotCopied]
    private readonly List<QuestListItem> rows = [];

    /// <summary>
    /// Kept for updates of the profile, which refill the rows without a switch of tabs.
    /// </summary>
    private MapLayerType mapLayer;

    private static ProfileQuests Quests => ClientProfile.S.Quests;

    public void OnGroundTabClick() => SwitchQuestsByLayer(MapLayerType.Ground);

    public void OnStoneWorldTabClick() => SwitchQuestsByLayer(MapLayerType.StoneWorld);

    public void SwitchQuestsByLayer(MapLayerType mLayer)
    {
        // Must be set before UpdateItems, which reads it to choose the quests.
        mapLayer = mLayer;
        tabGround.Highlight(mLayer == MapLayerType.Ground);
        tabStoneWorld.Highlight(mLayer == MapLayerType.StoneWorld);
        world.Src = $"Quests/{mLayer}";
        UpdateItems();
    }

    protected override void OnMadeAhead() => SwitchQuestsByLayer(MapLayerType.Ground);

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        TutorialHintType.QuestsAdsWindow.MakeCompleted();
        AnalyticsController.TrackEvent(MetricaKeys.questWindowOpened, new AnalyticsParam(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level));
        // Paired with the removal in OnBeforeHide; without that, each showing would add one more
        // call of the handler.
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        // Begins where a completed quest waits, else in the world the player is in, else on the
        // Ground.
        SwitchQuestsByLayer(Quests.Completed().FirstOrDefault()?.MapWorld ?? MapLocationController.S?.MapLayer ?? MapLayerType.Ground);
        Owner.RecursiveUpdateLayout();
    }

    protected override void OnBeforeHide()
    {
        Client.S?.GameEvents.OnProfileUpdated -= GameEvents_OnProfileUpdated;
        base.OnBeforeHide();
    }

    private void UpdateItems()
    {
        // Rows are made once and then reused, so later calls only refill them.
        while (rows.Count < StaticData.S.Settings.QuestsMaxAmount)
        {
            rows.Add(questListItemTemplate.Instantiate(itemsRoot));
            rows[^1].Owner.SetActive(true);
        }

        // Made an array so that the query runs once, not for every row. Rows beyond the last quest
        // get null and show an empty place; quests beyond the last row are not shown.
        var quests = Quests.VisibleToPlayer(mapLayer).ToArray();
        for (int i = 0; i < rows.Count; i++)
            rows[i].InitItem(quests.ElementAtOrDefault(i));
    }

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if (changes.HasFlag(ProfileUpdateFlags.Quests))
            UpdateItems();
    }
}
