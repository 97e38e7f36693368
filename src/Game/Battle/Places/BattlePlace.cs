using OrvikClient.Fx;
using RuvAzor.Data;

namespace OrvikClient.Battle;

/// <summary>Where one creature stands in a battle, and how it comes there.</summary>
public sealed class BattlePlace : Component
{
    public BattleSide side { get; set; } = BattleSide.Enemy;

    /// <summary>The role whose creatures stand here.</summary>
    public BattleRole battleRole { get; set; } = BattleRole.Ranged;

    public BattlePlaceType battlePlaceType { get; set; } = BattlePlaceType.Center;

    /// <summary>Places of a role fill up in this order.</summary>
    public int placeIndex { get; set; }

    /// <summary>The order of the panels on the screen.</summary>
    public int uiIndex { get; set; }

    /// <summary>The creature lets its effect begin first.</summary>
    public bool isDelayedAppearance { get; set; }

    public ParticleFx? appearFx { get; set; }

    /// <summary>In place of <see cref="appearFx"/> among gladiators.</summary>
    public ParticleFx? enemyAssaultAppearFx { get; set; }

    public float appearFxScale { get; set; } = 1;
}
