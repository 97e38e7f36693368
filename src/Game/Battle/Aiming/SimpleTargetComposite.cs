using OrvikClient.Platform;
using RuvAzor.Data;

namespace OrvikClient.Battle;

/// <summary>Shows on the ground whom the aimed ability will strike.</summary>
public sealed class SimpleTargetComposite : Component
{
    private readonly SimpleTarget simpleTargetPrefab;
    private readonly SceneObject ownerRing;
    private readonly AudioClip? soundMove;

    [NotCopied]
    private readonly List<SimpleTarget> markers = [];

    [NotCopied]
    private UltimateAim? aim;

    [NotCopied]
    private BattleCreature[] marked = [];

    private Vector3 ownPos;

    public void Begin(BattleCreature owner, IReadOnlyList<BattleCreature> candidates)
    {
        (aim, marked) = (new UltimateAim(owner, candidates), []);
        ownPos = owner.Place!.Node.Position;
        Owner.SetActive(true);
        ownerRing.Node.Position = ownPos;
        var data = owner.UltimateAbility!.Data;
        bool isFriendly = data.TargetSide != BattleSideType.Enemy || data.Targets == BattleRoleTargetType.Self;
        while (markers.Count < Math.Max(1, data.TargetCount))
            markers.Add(simpleTargetPrefab.Instantiate(Node));
        markers.ForEach(x => x.Begin(isFriendly));
    }

    /// <summary>Marks those who are struck by an ability aimed at this place.</summary>
    public BattleCreature[] UpdateTargets(Vector3 point)
    {
        var chosen = aim!.Choose(point);
        if (!chosen.SequenceEqual(marked))
            SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, soundMove);
        Mark(marked = chosen);
        return chosen;
    }

    public void Mark(IReadOnlyList<BattleCreature> chosen)
    {
        for (int i = 0; i < markers.Count; i++)
        {
            if (i < chosen.Count)
                markers[i].UpdatePosition(chosen[i].Place!.Node.Position, ownPos);
            else
                markers[i].Hide();
        }
    }

    public void End() => Owner.SetActive(false);

    protected override void OnCreate()
    {
        simpleTargetPrefab.Hide();
        End();
    }
}
