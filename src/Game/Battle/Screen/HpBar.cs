using OrvikClient.Helpers;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;

namespace OrvikClient.Battle;

/// <summary>Follows the head of a creature: how much it bears, what it is, whether it can be aimed at, and what it is about to strike with.</summary>
public sealed class HpBar : Component
{
    private const float PopSeconds = 0.25f;

    /// <summary>Whoever has less of its health may fall with the next blow.</summary>
    private const float DangerShare = 0.25f;

    private readonly SceneObject autoHideRoot;
    private readonly SceneObject danger;
    private readonly SceneObject selectedObj;
    private readonly SceneObject attackMark;
    private readonly CreatureProgressBar progressBar;
    private readonly Image creatureTypeIcon;
    private readonly Text lbLevel;

    /// <summary>An ultimate ability that is charged.</summary>
    private readonly Image icon;
    private readonly Node warning;
    private readonly AudioClip? soundWarning;

    [NotCopied]
    private BattleCreature? creature;

    private Vector2 place;

    /// <summary>Above the creature's place.</summary>
    private Vector3? head;

    /// <summary>Until it falls.</summary>
    public void Follow(BattleCreature fighter)
    {
        creature = fighter;
        Owner.SetActive(true);
        autoHideRoot.SetActive(false);
        icon.Src = fighter.UltimateAbility?.View.icon ?? "";
        ShowWarning(false);
        creatureTypeIcon.Src = UIGlobals.S.GetCreatureTypeInfo(fighter.Data.CreatureType).icon;
        lbLevel.Value = $"{fighter.Level}";
        progressBar.Init(fighter.CurrentHp, fighter.MaxHp);
    }

    /// <summary>Everybody has moved.</summary>
    protected override void OnLateUpdate()
    {
        if (creature == null)
            return;
        var battle = BattleManager.S;
        if (!creature.IsAlive || battle.IsDecided)
        {
            Owner.Destroy();
            return;
        }

        bool isShown = battle.CurrentStep == BattleManager.StepType.Battle;
        autoHideRoot.SetActive(isShown);
        if (!isShown)
            return;
        UpdatePosition(battle);
        progressBar.SetDelta(creature.CurrentHp);
        danger.SetActive(creature.CurrentHp < creature.MaxHp * DangerShare);
        selectedObj.SetActive(creature.IsHighlited);
        attackMark.SetActive(battle.Fight.Ultimates.Candidates.Contains(creature));
        ShowWarning(creature.IsUltimateCharged);
    }

    private void ShowWarning(bool isShown)
    {
        if (isShown == warning.Owner.ActiveSelf)
            return;
        warning.Owner.SetActive(isShown);
        if (!isShown)
            return;
        warning.SetLocalScale(0);
        warning.ScaleTo(1, PopSeconds).Eased(Ease.OutBack).Unscaled();
        SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.Scene, soundWarning);
    }

    /// <summary>Above any bar that is there already.</summary>
    private Vector2 GiveWay(Vector2 wanted, RectNode bars)
    {
        var room = Rect.Size * autoHideRoot.Node.LocalScale.X;
        for (int i = 0; i < bars.Children.Count && bars.Children[i] != Node; i++)
        {
            var other = bars.Children[i];
            var way = wanted - new Vector2(other.LocalPosition.X, other.LocalPosition.Y);
            if (other.Owner.ActiveSelf && MathF.Abs(way.X) < room.X && MathF.Abs(way.Y) < room.Y)
                wanted.Y = other.LocalPosition.Y + room.Y;
        }

        return wanted;
    }

    /// <summary>It keeps still while the head nods: so the bars are easy to compare, and the interface need not be painted anew.</summary>
    private void UpdatePosition(BattleManager battle)
    {
        var stand = creature!.Place!.Node;
        head ??= stand.ToLocalPoint(((Figures.CreatureView)creature.View).RefProgressBar.Position);
        var pixel = battle.MainCamera.WorldToScreen(stand.ToWorldPoint(head.Value)).ToXY();
        var parent = (RectNode)Node.Parent!;
        var seen = parent.ToLocalPoint(new Vector3(Owner.GetCanvas()!.FromPixels(pixel), parent.Position.Z));
        var wanted = GiveWay(new Vector2(seen.X, seen.Y), parent);
        if (wanted == place)
            return;
        place = wanted;
        Node.LocalPosition = new Vector3(wanted, 0);
    }
}
