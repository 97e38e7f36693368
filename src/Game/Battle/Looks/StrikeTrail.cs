namespace OrvikClient.Battle;

/// <summary>A band behind whatever flies to a target. It stays a moment longer, so that one sees who has struck whom, and for which side.</summary>
public sealed class StrikeTrail : Component
{
    private readonly TrailRenderer band;
    private readonly Color ownColor = new(0.2f, 0.75f, 1);
    private readonly Color enemyColor = new(1, 0.25f, 0.2f);

    [NotCopied]
    private Node? leader;

    private float left;

    public void Follow(Node flying, BaseBattleCreature owner)
    {
        (leader, left) = (flying, band.Seconds);
        Node.Position = flying.Position;
        band.Clock = owner.Timeline;
        band.EndColor = owner.Side == BattleSide.LocalPlayer ? ownColor : enemyColor;
        band.StartColor = band.EndColor with { A = 0.15f };
    }

    protected override void OnLateUpdate()
    {
        if (leader.IsAlive())
            Node.Position = leader.Position;
        else if ((left -= band.Clock!.DeltaTime) <= 0)
            Owner.Destroy();
    }
}
