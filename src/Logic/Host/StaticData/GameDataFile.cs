using LibCore.Serialization;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The built game data, read on any thread, until a game's rules take it.</summary>
public sealed class GameDataFile
{
    /// <exception cref="BinSerializationException">It is of another version or broken.</exception>
    public GameDataFile(byte[] file)
    {
        // A file that could not be read has left its records behind.
        GameDataBindable.Reset();
        Data = FastSerializer.DeserializeStatic<FullClientData>(file) ?? throw new BinSerializationException("The game data is empty");
        Incomplete = GameDataBindable.Take();
    }

    internal FullClientData Data { get; }

    /// <summary>The records that need the other tables.</summary>
    internal IReadOnlyList<GameDataBindable> Incomplete { get; }
}
