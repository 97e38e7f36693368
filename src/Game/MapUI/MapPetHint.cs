namespace OrvikClient.MapUI;

/// <summary>The sign over the player's pet.</summary>
public sealed class MapPetHint : Component
{
    public void Init(Node linkedTr)
    {
    }

    public void SetVisible(bool visible)
    {
    }
}
