using OrvikClient.Figures;

namespace OrvikClient.Battle;

/// <summary>One side of a battle.</summary>
public sealed class BattlePlayer(BattleSide side)
{
    public BattleSide Side { get; } = side;

    /// <summary>Those who still stand, from left to right. A creature whose object is gone may be among them.</summary>
    public List<BattleCreature> Creatures { get; } = new(3);

    public CharacterView? CharacterView { get; set; }

    public PetBattleCreature? PetCreature { get; set; }

    public bool IsBeaten => !Creatures.Exists(static x => !x.IsDestroyed);

    public override string ToString() => $"[{Side}]";
}
