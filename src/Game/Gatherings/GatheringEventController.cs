using OrvikClient.App;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Gatherings;

/// <summary>The events that run in the player's world, each with an icon.</summary>
public sealed class GatheringEventController : MapIcon
{
    private const int MinLevel = 3;

    private readonly RectNode content;
    private readonly GatheringEventItem gatheringEventItemPrefab;

    [NotCopied]
    private readonly List<GatheringEventItem> activeEvents = [];

    /// <summary>Those that the player has looked at since the game has started.</summary>
    [NotCopied]
    private readonly HashSet<long> showedEvents = [];

    public override Node? Waiting => activeEvents.Find(x => x.IsReady)?.Node;

    public override void UpdateView()
    {
        var events = TutorialManager.TutorialActive || ClientProfile.S.Progress.Level < MinLevel ? [] : Server.S.Logic.GetActiveEvents(allowExpiredCoopEvents: true);
        while (activeEvents.Count < events.Count)
            activeEvents.Add(Create());
        bool isAnyShown = false;
        for (int i = 0; i < activeEvents.Count; i++)
            isAnyShown |= activeEvents[i].UpdateState(i < events.Count ? events[i] : null, showedEvents);
        IsShown = isAnyShown;
    }

    private GatheringEventItem Create()
    {
        var item = gatheringEventItemPrefab.Instantiate(content);
        item.OnOpened += info =>
        {
            showedEvents.Add(info.EventDataRef);
            UpdateView();
        };
        return item;
    }
}
