/*
 * Builds the pet's state machine: Fill adds the states with their behaviours, then the ways
 * between them. A way's condition looks at flags, at the time spent in the state or at the end of
 * the clip. PetView sets the flags, and several behaviours clear them on entry or exit. A dig goes
 * from Dig to Look, then to Show if IsWarning is set, and back to Idle.
 */
namespace OrvikClient.Figures;

/// <summary>What a pet can be doing, and what leads from one to the other.</summary>
internal static class PetStates
{
    public const string IsWalk = "IsWalk";
    public const string IsBorns = "IsBorns";
    public const string IsIdle = "IsIdle";
    public const string IsDigging = "IsDigging";
    public const string IsWarning = "IsWarning";
    public const string IsAttack = "IsAttack";

    /// <summary>Of these one at a time is what a pet is told to do.</summary>
    public static readonly string[] Exclusive = [IsIdle, IsWalk, IsBorns, IsAttack];

    private const string Idle = "Idle";
    private const string Walk = "Walk";
    private const string Dig = "Dig";
    private const string Look = "DigEnd";
    private const string Show = "Warning";
    private const string Attack = "Attack";
    private const string Born = "Born";

    /// <summary>
    /// In state time, a dig with a find takes 3.6 + 1 + 3 = 7.6 seconds, one without 4.6.
    /// </summary>
    private const float DigSeconds = 3.6f;
    private const float LookSeconds = 1;
    private const float ShowSeconds = 3;

    /// <summary>
    /// Idle gets no clip here because IdleSelector plays its own. DigWarning clears IsDigging only
    /// on entering Look, so the way from Dig to Idle serves a dig that is broken off early.
    /// </summary>
    public static void Fill(StateMachine machine, PetView pet) => machine
        .AddState(Idle, behaviour: new IdleSelector(pet))
        .AddState(Walk, Walk, new PetWalkBehaviour(pet))
        .AddState(Dig, Dig, new PetDigBehaviour(pet))
        .AddState(Look, Look, new DigWarning(pet))
        .AddState(Show, Show, new PetShowBehaviour(pet))
        .AddState(Attack, Attack, new PetAttackBehaviour())
        .AddState(Born, Born, new PetBornBehaviour())
        .AddWay(null, Attack, x => x.GetBool(IsAttack))
        .AddWay(null, Born, x => x.GetBool(IsBorns))
        .AddWay(Idle, Walk, x => x.GetBool(IsWalk))
        .AddWay(Idle, Dig, x => x.GetBool(IsDigging))
        .AddWay(Walk, Dig, x => x.GetBool(IsDigging) && !x.GetBool(IsWalk))
        .AddWay(Walk, Idle, x => !x.GetBool(IsWalk))
        .AddWay(Dig, Idle, x => !x.GetBool(IsDigging))
        .AddWay(Dig, Look, x => x.StateTime >= DigSeconds)
        .AddWay(Look, Show, x => x.StateTime >= LookSeconds && x.GetBool(IsWarning))
        .AddWay(Look, Idle, x => x.StateTime >= LookSeconds)
        .AddWay(Show, Idle, x => x.StateTime >= ShowSeconds)
        .AddWay(Attack, Idle, HasEnded)
        .AddWay(Born, Idle, HasEnded);

    /// <summary>
    /// Without a ClipPlayer this is true as well, so the pet does not stay in Attack or Born.
    /// </summary>
    private static bool HasEnded(StateMachine machine) => machine.GetComponent<ClipPlayer>() is not { IsPlaying: true };
}
