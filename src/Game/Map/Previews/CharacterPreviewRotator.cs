namespace OrvikClient.Map;

public sealed class CharacterPreviewRotator : PreviewRotator
{
    protected override void Rotate(Vector2 delta)
    {
        CharacterPreviewArea.S?.Rotate(delta);
        CharacterPetPreviewArea.S?.Rotate(delta);
    }
}
