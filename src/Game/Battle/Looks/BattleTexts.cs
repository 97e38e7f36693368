using OrvikClient.Fx;

namespace OrvikClient.Battle;

/// <summary>The texts that fly up from one creature, one after the other, so that each can be read.</summary>
public sealed class BattleTexts : Component
{
    /// <summary>Above the middle of the creature's bar.</summary>
    private const float Height = 5;

    /// <summary>Of blows that the player's own creatures suffer.</summary>
    private static readonly Color OwnHurt = new(1, 0.42f, 0.36f);

    private readonly Queue<(PresetType Kind, string Text)> waiting = [];
    private BattleCreature creature;
    private (PresetType Kind, string Text, float Time) newest;
    private float lastSpawnTime = float.NegativeInfinity;

    public void Show(PresetType kind, string text)
    {
        // An ability that helps in two ways says so once; blows count each.
        var asked = (kind, text, Frame.Time);
        if (asked == newest && kind is (PresetType.GoodEffect or PresetType.BadEffect))
            return;
        newest = asked;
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
        var place = GetComponent<Figures.CreatureView>()!.RefProgressBar.Position + Vector3.UnitY * Height;
        if (creature.Side == BattleSide.LocalPlayer && kind is (PresetType.DamageDefault or PresetType.DamageCritical or PresetType.DamageResist))
            FlyingNumbers.S.SpawnText(kind, text, place, OwnHurt);
        else
            FlyingNumbers.S.SpawnText(kind, text, place);
    }
}
