namespace OrvikClient.Battle;

/// <summary>Who takes part in the running battle. Whoever falls leaves all lists.</summary>
public sealed class BattleInstance
{
    public BattlePlayer LocalPlayer { get; } = new(BattleSide.LocalPlayer);

    public BattlePlayer EnemyPlayer { get; } = new(BattleSide.Enemy);

    /// <summary>None while the battle runs.</summary>
    public BattleSide? Winner { get; set; }

    /// <summary>Those who act, in the order of their turns.</summary>
    public List<BattleCreature> ActiveCreatures { get; } = new(6);

    public List<BattleCreature> AllCreatures { get; } = new(6);

    /// <summary>The player's own one first.</summary>
    public List<PetBattleCreature> AllPets { get; } = new(2);

    public BattlePlayer GetPlayer(BattleSide side) => side == BattleSide.LocalPlayer ? LocalPlayer : EnemyPlayer;

    public BattlePlayer GetOpponentFor(BattleSide side) => side == BattleSide.Enemy ? LocalPlayer : EnemyPlayer;
}
