using OrvikClient.Data;
using OrvikClient.Fx;

namespace OrvikClient.Battle;

/// <summary>
/// Shows what happens in a fight. The fight tells it the moments and never waits for it; one that nobody watches goes on without.
/// Effects that it gives back last until somebody calls <see cref="ParticleFx.Kill"/>.
/// </summary>
public interface IBattleFx
{
    void ShowText(BattleCreature creature, PresetType kind, string text);

    /// <summary>The creature has become one of those who stand out while the others are grey, or no longer is.</summary>
    void ShowHighlite(BattleCreature creature);

    /// <summary>Turns a creature to those it is about to strike, or back to where its place looks.</summary>
    void ShowTurn(BattleCreature creature, BattleTaskCtx.TargetSet? targets);

    /// <summary>What the creature was doing never comes to its end.</summary>
    void ShowBrokenOff(BattleCreature creature);

    void ShowDeath(BattleCreature creature);

    /// <summary>Round the owner as long as the ability is played.</summary>
    ParticleFx? ShowAura(BattleTaskCtx ctx);

    void ShowSource(BattleTaskCtx ctx, BattleTaskCtx.TargetSet targets);

    /// <summary>It flies by itself and arrives after <see cref="BattleParameters.flyProjectileTime"/>.</summary>
    ParticleFx? ShowProjectile(BattleTaskCtx ctx, BattleCreature target);

    void ShowImpact(BattleTaskCtx ctx, BattleCreature target);

    ParticleFx? ShowBuff(CreatureBuff buff);

    /// <summary>One of the effects of a pet's ability, on the pet or on whoever it helps or hurts.</summary>
    void ShowPetFx(BattleTaskCtx ctx, string? template, BaseBattleCreature place);
}
