using OrvikClient.Helpers;

namespace OrvikClient.Battle;

/// <summary>Keeps an effect on the layer of the creature it comes from: bright while that goes on and the others stand still.</summary>
public sealed class BattleHighliter : Component
{
    private BattleTaskManager taskManager;
    private Fx.TimeProvider timeline;
    private bool isFx;
    private bool isHighlited;

    public void Init(BaseBattleCreature creature)
    {
        (taskManager, timeline, isFx) = (creature.Fight.TaskManager, creature.Timeline, Owner.Layer == Layers.TransparentFX);
        timeline.OnPauseChanged += Follow;
        Follow(timeline.IsPaused);
    }

    protected override void OnLateUpdate() => Follow(timeline.IsPaused);

    protected override void OnDestroy() => timeline.OnPauseChanged -= Follow;

    private void Follow(bool isPaused)
    {
        bool isNow = timeline.Controller == taskManager.RealtimeUpdater;
        if (isNow == isHighlited)
            return;
        isHighlited = isNow;
        Node.SetLayer(
            isFx ? isNow ? Layers.HighliteFX : Layers.TransparentFX
            : isNow ? Layers.Highlite : Layers.Default);
    }
}
