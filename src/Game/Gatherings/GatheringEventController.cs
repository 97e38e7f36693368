using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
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
        int count = 0;
        bool isAnyShown = false, mayTakePart = !TutorialManager.TutorialActive && ClientProfile.S.Progress.Level >= MinLevel;
        foreach (var data in StaticData.S.GatheringEvents)
        {
            if (!mayTakePart || !Server.S.Logic.IsEventAvailable(data.DataId, allowExpiredCoopEvents: true, allowCompletedCoopEvents: true, out var info))
                continue;
            if (count == activeEvents.Count)
                activeEvents.Add(Create());
            isAnyShown |= activeEvents[count++].UpdateState(data, info, showedEvents);
        }

        for (; count < activeEvents.Count; count++)
            activeEvents[count].Owner.SetActive(false);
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
