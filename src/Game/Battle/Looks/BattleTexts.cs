using OrvikClient.Fx;

namespace OrvikClient.Battle;

/// <summary>The texts that fly up from one creature, one after the other, so that each can be read.</summary>
public sealed class BattleTexts : Component
{
    private readonly Queue<(PresetType Kind, string Text)> waiting = [];
    private BattleCreature creature;
    private float lastSpawnTime = float.NegativeInfinity;

    public void Show(PresetType kind, string text)
    {
        waiting.Enqueue((kind, text));
        ShowNext();
    }

    protected override void OnCreate() => creature = GetComponent<BattleCreature>()!;

    protected override void OnUpdate() => ShowNext();

    private void ShowNext()
    {
        if (waiting.Count == 0 || Frame.Time - lastSpawnTime <= creature.Fight.Parameters.textCooldownSec)
            return;
        lastSpawnTime = Frame.Time;
        var (kind, text) = waiting.Dequeue();
        FlyingNumbers.S.SpawnText(kind, text, GetComponent<Figures.CreatureView>()!.RefProgressBar.Position);
    }
}
