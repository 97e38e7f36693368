namespace OrvikClient.Map;

public sealed class PetPreviewRotator : PreviewRotator
{
    protected override void Rotate(Vector2 delta) => PetPreviewArea.S?.Rotate(delta);
}
