using System.Collections;
using OrvikClient.Figures;
using OrvikClient.Fx;
using OrvikClient.Helpers;

namespace OrvikClient.Battle;

/// <summary>Shows a fight in its scene.</summary>
/// <param name="killFx">What is left of a fallen creature goes by it.</param>
/// <param name="highlitePower">How much brighter those are who stand out.</param>
public sealed class BattleFx(DissolveMeshFx? killFx, float highlitePower) : IBattleFx
{
    private const float PauseBeforeDissolve = 0.5f;

    /// <summary>Of the burst where an ultimate ability lands.</summary>
    private const float ImpactScale = 5;

    private const float ShatterScale = 7;
    private const float PetScale = 7;

    private static readonly LogCat Log = new("Battle");

    private readonly BattleSounds sounds = new();

    /// <summary>Of what ends by itself, which is most.</summary>
    private readonly MultiObjectPool effects = new(new SceneObject("effects"), onCreate: static x => x.AddComponent<BattleHighliter>());
    private readonly ParticleFx? impact = Engine.Current.Resources.Load<ParticleFx>("Effects/Impact");
    private readonly ParticleFx? shatter = Engine.Current.Resources.Load<ParticleFx>("Effects/BrokenOff");
    private readonly StrikeTrail? trail = Engine.Current.Resources.Load<StrikeTrail>("Battle/StrikeTrail");

    /// <summary>Templates that cannot be played; one word about each is enough.</summary>
    private readonly HashSet<string> unfit = [];

    public void ShowText(BattleCreature creature, PresetType kind, string text)
    {
        if (text.Length == 0)
            return;
        creature.Owner.GetOrAddComponent<BattleTexts>().Show(kind, text);
        sounds.Play(kind);
        if (kind == PresetType.DamageCritical)
            sounds.PlayCry(creature, "Hurt");
    }

    public void ShowHighlite(BattleCreature creature)
    {
        foreach (var material in View(creature).Renderers.SelectMany(x => x.Materials).Where(x => x.Has("_ColorScale")))
            material.Set("_ColorScale", creature.IsHighlited ? highlitePower : 1);
        creature.Node.SetLayer(creature.IsHighlited ? Layers.Highlite : Layers.Default);
    }

    public void ShowTurn(BattleCreature creature, BattleTaskCtx.TargetSet? targets)
    {
        creature.Owner.GetOrAddComponent<BattleTurning>().Wanted = targets == null || targets.Targets is [var single] && single == creature
            ? creature.Place!.Node.Rotation
            : Rotation.Look((GetCenter(targets, creature) - creature.Node.Position) with { Y = 0 });
    }

    public void ShowBrokenOff(BattleCreature creature)
    {
        sounds.Play("BrokenOff");
        Play(shatter, creature, null, View(creature).TargetRef.Position, null, ShatterScale);
    }

    public void ShowDeath(BattleCreature creature)
    {
        if (creature.Fight.Model.GetPlayer(creature.Side).Creatures.Count == 1)
            sounds.Play("LastStanding");
        sounds.Play("Puff");
        sounds.PlayCry(creature, "Faint");
        creature.StartThrowingCoroutine(Die(creature, View(creature)));
    }

    public ParticleFx? ShowAura(BattleTaskCtx ctx)
    {
        if (IsUltimate(ctx))
            sounds.Play("UltimateCharge");
        return ctx.FxData?.sourceAura is { } part ? Last(part, ctx.Owner, ctx.Owner.Node, GetFirePoint(ctx), GetCenter(ctx)) : null;
    }

    public void ShowSource(BattleTaskCtx ctx, BattleTaskCtx.TargetSet targets) =>
        Play(ctx.FxData!.source!, ctx.Owner, ctx.Owner.Node, GetFirePoint(ctx), GetCenter(ctx), targets.Targets);

    public ParticleFx? ShowProjectile(BattleTaskCtx ctx, BattleCreature target)
    {
        var part = ctx.FxData!.moving!;
        var (from, to) = (GetFirePoint(ctx).Position, View(target).TargetRef.Position);
        var bullet = ParticleFx.CloneAndPlaySingle(Template(part.fxPrefab), null, from, Rotation.Look(to - from), part.scale, ctx.Owner.Timeline);
        if (bullet == null)
            return null;
        sounds.Play("Bolt");
        bullet.Owner.AddComponent<BattleHighliter>().Init(ctx.Owner);
        if (trail?.Instantiate() is { } band)
        {
            band.Follow(bullet.Node, ctx.Owner);
            band.Owner.AddComponent<BattleHighliter>().Init(ctx.Owner);
        }

        bullet.Node.MoveToWorld(to, ctx.Owner.Fight.Parameters.flyProjectileTime).Eased(Ease.InCubic).By(ctx.Owner.Timeline);
        return bullet;
    }

    public void ShowImpact(BattleTaskCtx ctx, BattleCreature target)
    {
        if (ctx.FxData?.target is { } part)
            Play(part, ctx.Owner, target.Node, View(target).TargetRef, ctx.Owner.Node.Position, []);
        if (!IsUltimate(ctx) || target.Side == ctx.Owner.Side)
            return;
        sounds.Play("UltimateHit");
        Play(impact, ctx.Owner, null, View(target).TargetRef.Position, null, ImpactScale);
    }

    public ParticleFx? ShowBuff(CreatureBuff buff)
    {
        var fx = buff.Ability.Fx;
        var part = buff.Owner == buff.Target && fx?.buffSelf is { fxPrefab: not null } own ? own : fx?.buff;
        return part == null ? null : Last(part, buff.Owner, buff.Target.Node, View(buff.Target).RefProgressBar, buff.Target.Node.Position);
    }

    public void ShowPetFx(BattleTaskCtx ctx, string? template, BaseBattleCreature place)
    {
        if (template != null)
            ParticleFx.FireAndForget(
                Engine.Current.Resources.Load<ParticleFx>(template), pos: place.Node.Position, rot: place.Node.Rotation, scale: PetScale, updater: ctx.Owner.Timeline);
    }

    private static bool IsUltimate(BattleTaskCtx ctx) => ctx.Owner is BattleCreature owner && ctx.Ability == owner.UltimateAbility;

    private static CreatureView View(BattleCreature creature) => (CreatureView)creature.View;

    private static Node GetFirePoint(BattleTaskCtx ctx)
    {
        if (ctx.Ability is not BattleAbility ability)
            return ctx.Owner.Node;
        var points = View(ability.Creature).FireRef;
        return points[Math.Clamp(ability.View.refPointIndex, 0, points.Length - 1)];
    }

    private static Vector3 GetCenter(BattleTaskCtx ctx) => GetCenter(ctx.Targets[0], ctx.Owner);

    /// <summary>The middle of the field when it isn't about one other creature.</summary>
    private static Vector3 GetCenter(BattleTaskCtx.TargetSet targets, BaseBattleCreature owner) =>
        targets.Targets is [var single] && single != owner ? View(single).TargetRef.Position : Vector3.Zero;

    /// <summary>Until it is killed.</summary>
    private ParticleFx? Last(IEffectPart part, BaseBattleCreature owner, Node place, Node refPoint, Vector3 targetPos)
    {
        part.CalcSpawnPosition(place, refPoint, targetPos, out var parent, out var position, out var rotation);
        return ParticleFx.CloneAndPlaySingle(Template(part.fxPrefab), parent, position, rotation, part.scale, owner.Timeline);
    }

    private void Play(EffectPart part, BaseBattleCreature owner, Node place, Node refPoint, Vector3 targetPos, BattleCreature[] targets)
    {
        if (part.fxPrefab == null)
            return;
        part.CalcSpawnPosition(place, refPoint, targetPos, out var parent, out var position, out var rotation);
        if (part.fxPrefab.GetComponent<lightning_bolt>() is { } bolt)
        {
            foreach (var target in targets)
                Strike(bolt, part.LimitLifeTime, owner, target, parent, position, rotation);
            return;
        }

        Play(Template(part.fxPrefab), owner, parent, position, rotation, part.scale, part.LimitLifeTime);
    }

    private void Play(
        ParticleFx? template, BaseBattleCreature owner, Node? parent, Vector3? position, Quaternion? rotation, float scale, float seconds = 0) =>
        ParticleFx.Borrow(effects, template, parent, position, rotation, scale, seconds, owner.Timeline)?.Owner.GetComponent<BattleHighliter>()!.Init(owner);

    private static void Strike(
        lightning_bolt template, float seconds, BaseBattleCreature owner, BattleCreature target, Node? parent, Vector3? position, Quaternion? rotation)
    {
        var bolt = template.Instantiate(parent);
        bolt.Timeline = owner.Timeline;
        bolt.Owner.AddComponent<BattleHighliter>().Init(owner);
        if (position is { } place)
            bolt.Node.Position = place;
        if (rotation is { } turn)
            bolt.Node.Rotation = turn;
        bolt.set_target_obj(View(target).TargetRef.Owner);
        bolt.Owner.SetActive(true);
        if (seconds > 0)
            bolt.SetSelfDestroy(seconds);
    }

    private ParticleFx? Template(SceneObject? template)
    {
        if (template == null)
            return null;
        var found = template.GetComponent<ParticleFx>();
        if (found == null && unfit.Add(template.Name))
            Log.LogError($"ParticleFx script required while spawning '{template.Name}'");
        return found;
    }

    private IEnumerator Die(BattleCreature creature, CreatureView view)
    {
        yield return view.PlayAndWaitAsync(creature.Params.View.bDeath);
        creature.AnimStarter.StopAllRoutines();
        yield return Wait.Seconds(PauseBeforeDissolve);
        view.PlayFxOnMesh(killFx, () => view.Owner.SetActive(false));
    }
}
