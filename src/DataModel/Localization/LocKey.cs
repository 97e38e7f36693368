using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>The key of a text that belongs to no record of the game data.</summary>
public record struct LocKey : IFastSerializable
{
    public LocKey(string? key) => this.key = key;

    /// <summary>Joins the parts to a path: "Main", "MapLayer" and <c>Ground</c> make Main/MapLayer/Ground.</summary>
    public LocKey(params object?[] parts) => key = string.Join('/', parts);

    public string? key { get; private set; }

    public readonly void Write(BinaryWriter s) => s.Write(key ?? "");

    public void Read(BinaryReader s) => key = s.ReadString();

    public override readonly string ToString() => $"[{key}]";
}
