namespace OrvikClient.Catching;

/// <summary>How a creature defends itself in a catch.</summary>
public enum AIBehaviourType
{
    Behaviour_Default = 0,
    Behaviour_WithAttack = 1,
    Behaviour_PowerMeter = 2,
}
