namespace OrvikClient.Map;

/// <summary>A tap has the creature perform.</summary>
public sealed class CreaturePreviewRotator : PreviewRotator
{
    protected override void Rotate(Vector2 delta) => CreaturePreviewArea.S?.Rotate(delta);

    protected override void Click() => CreaturePreviewArea.S?.PlayRandomAnimation();
}
