namespace OrvikClient.Battle;

/// <summary>Turns a creature to where it was last told to look.</summary>
public sealed class BattleTurning : Component
{
    private const float ShareASecond = 12;

    private BattleCreature creature;

    public Quaternion Wanted { get; set; } = Quaternion.Identity;

    protected override void OnCreate() => creature = GetComponent<BattleCreature>()!;

    protected override void OnUpdate() =>
        Node.Rotation = Quaternion.Slerp(Node.Rotation, Wanted, 1 - MathF.Exp(-ShareASecond * creature.Timeline.DeltaTime));
}
