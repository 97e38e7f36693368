namespace OrvikClient.Battle;

/// <summary>What the formulas of a battle want to know of a creature.</summary>
public interface ILogicCreature
{
    float BaseDamage { get; }

    int Armor { get; }

    int Resist { get; }

    float Critical { get; }
}
