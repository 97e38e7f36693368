using OrvikClient.Helpers;

namespace OrvikClient.Battle;

/// <summary>Keeps an effect on the layer of the creature it comes from: bright while that goes on and the others stand still.</summary>
public sealed class BattleHighliter : Component
{
    private BattleTaskManager taskManager;
    private Fx.TimeProvider timeline;
    private int? ownLayer;

    /// <summary>Each time that the effect is played.</summary>
    public void Init(BaseBattleCreature creature)
    {
        (taskManager, timeline) = (creature.Fight.TaskManager, creature.Timeline);
        ownLayer ??= Owner.Layer;
        Follow();
    }

    protected override void OnLateUpdate() => Follow();

    private void Follow()
    {
        bool isHighlited = timeline.Controller == taskManager.RealtimeUpdater;
        int layer = !isHighlited ? ownLayer!.Value : ownLayer == Layers.TransparentFX ? Layers.HighliteFX : Layers.Highlite;
        if (Owner.Layer != layer)
            Node.SetLayer(layer);
    }
}
