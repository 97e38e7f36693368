namespace OrvikClient.Figures;

/// <summary>Something that can turn by itself, or be turned with the way the player walks.</summary>
public interface ICharacterRotation
{
    bool ExternalRotationEnabled { get; set; }
}
