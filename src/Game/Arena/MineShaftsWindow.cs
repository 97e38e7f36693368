using OrvikClient.Logic;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <summary>The mine shafts that work for the player, and his free places for more.</summary>
public sealed class MineShaftsWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly UIHeader header;
    private readonly ScrollView scrollRect;
    private readonly RectNode itemsRoot;
    private readonly MineShaftsListItem itemPrefab;

    [NotCopied]
    private MineShaftsListItem[] itemsList = [];

    public bool IsEventBlocked => true;

    protected override void OnClosed() => Args<WindowArgs>()?.OnClosed?.Invoke();

    protected override void OnAfterCreated()
    {
        base.OnAfterCreated();
        if (itemsList.Length > 0)
            return;
        itemsList = [.. Enumerable.Range(0, StaticData.S.Settings.CapturedMineShaftsLimit).Select(_ => itemPrefab.Instantiate(itemsRoot))];
        foreach (var item in itemsList)
        {
            item.ScrollRect = scrollRect;
            item.Owner.SetActive(true);
        }
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        header.SetView(UIHeader.HeaderViewType.Simple, withElements: true);
        UpdateState();
        Client.S.GameEvents.OnSecondsTick += UpdateState;
    }

    protected override void OnBeforeHide()
    {
        base.OnBeforeHide();
        Client.S?.GameEvents.OnSecondsTick -= UpdateState;
    }

    private void UpdateState()
    {
        MapCapturedMineShaftState[] working = [.. (Server.S?.Map?.GetMineShaftStates() ?? []).Where(x => x.State == MineShaftStates.Active)];
        for (int i = 0; i < itemsList.Length; i++)
            itemsList[i].UpdateState(working.ElementAtOrDefault(i));
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public Action? OnClosed { get; set; }
    }
}
