namespace OrvikClient.App;

/// <summary>A value that outlives the game, whatever its type.</summary>
public interface IStoredValue
{
    /// <summary>It belongs to one player: another one does not take it over.</summary>
    bool ClearOnProfileChanged { get; }

    void LoadValue();

    /// <summary>Back to the default, also in the store.</summary>
    void Clear();
}
