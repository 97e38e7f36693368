using OrvikClient.Fx;

namespace OrvikClient.Catching;

/// <summary>How creatures behave that are caught by the power meter.</summary>
public sealed class Behaviour_PowerMeter(CatchableCreature owner, Vector3 playerPos, IUpdateController updater)
    : Behaviour_Default(owner, playerPos, updater);
