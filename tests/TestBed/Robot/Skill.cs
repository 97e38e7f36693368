using RuvAzor.Data;

namespace TestBed;

/// <summary>How a robot plays. This one never fails, and buys whatever it can.</summary>
public class Skill
{
    private static readonly TimeSpan HalfMinute = TimeSpan.FromSeconds(30);

    /// <param name="species">The creature.</param>
    /// <param name="type">How it is to be caught.</param>
    /// <param name="avatarChance">Percent for letting the avatar do it alone, which is another way to catch; 0 where it can't.</param>
    public virtual CatchPlayed Catch(CreatureData species, CatchType type, int avatarChance) =>
        new(type, HalfMinute, Bombs: 1, IsWon: true);

    /// <param name="type">The kind of battle.</param>
    /// <param name="enemyPower">Missing where the opponent is made up on the spot.</param>
    public virtual BattlePlayed Fight(BattleType type, int? enemyPower) => new(HalfMinute, IsWon: true);

    /// <summary>Whether a price is worth paying.</summary>
    public virtual bool Buys(ShopItemData item) => true;
}
