using ContentTool.Models.Definitions;
using SceneEngine.Models;

namespace ContentTool.Models.Clips;

/// <summary>People walk like other upright bodies; they cast with the wand in their right hand.</summary>
public sealed class PersonMoves(ModelDefinition model) : TwoLegMoves(model)
{
    private const float SpellTime = 0.5f;
    private static readonly string[] Shared = ["Idle", "IdleExtra", "Walk", "Jump"];

    public override IEnumerable<Movement> All() =>
    [
        .. base.All().Where(x => Shared.Contains(x.Name)),
        new("Cast", 1.2f, ClipWrap.Once, CastSpell) { EventTime = SpellTime },
    ];

    /// <summary>Draws the wand back over the shoulder and throws the spell forwards; the hand turns so that the wand points ahead.</summary>
    private void CastSpell(PoseSketch pose, float t)
    {
        float back = Wave.Keys(t, 0, 0, 0.32f, 1, SpellTime, 0), give = Wave.Keys(t, 0.34f, 0, SpellTime, 1, 0.74f, 1, 1, 0);
        Swing(pose, t);
        pose.Stretch(1 - 0.05f * back + 0.03f * give);
        pose.Turn("chest", 4 * give - 5 * back, -16 * back + 20 * give);
        pose.Turn("head", 0, 14 * back - 18 * give);
        pose.Turn("armR", -40 * back - 78 * give, 0, -62 * back - 14 * give);
        pose.Turn("elbowR", -46 * back);
        pose.Turn("handR", 62 * give - 20 * back);
        pose.Turn("armL", 16 * back + 26 * give, 0, 22 * back + 14 * give);
        pose.Face = new FaceValues(1, 0.7f * give, 0.25f * MathF.Max(back, give), 0);
        Stand(pose, 1);
    }
}
