using OrvikClient.Fx;

namespace OrvikClient.Battle;

/// <summary>The texts that fly up from one creature, one after the other, so that each can be read.</summary>
public sealed class BattleTexts : Component
{
    /// <summary>A text that comes while others still fly starts above them.</summary>
    private const float LineHeight = 6.5f;
    private const float LineSeconds = 0.9f;
    private const int MostLines = 4;

    private readonly Queue<(PresetType Kind, string Text)> waiting = [];
    private BattleCreature creature;
    private float lastSpawnTime = float.NegativeInfinity;
    private int line;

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
        line = Frame.Time - lastSpawnTime < LineSeconds ? (line + 1) % MostLines : 0;
        lastSpawnTime = Frame.Time;
        var (kind, text) = waiting.Dequeue();
        FlyingNumbers.S.SpawnText(kind, text, GetComponent<Figures.CreatureView>()!.RefProgressBar.Position + Vector3.UnitY * (LineHeight * (line + 0.7f)));
    }
}
