using System.Globalization;

namespace ClientLogicTests.Lobby.Peer;

/// <summary>A record as it stands on the wire, by a layout written down by hand: "Id:int64 Nickname:bytes".</summary>
internal sealed class RawRecord
{
    private readonly (string Name, string Type)[] layout;
    private readonly Dictionary<string, object> values = [];

    /// <summary>All fields are 0, empty or missing.</summary>
    public RawRecord(string layout) =>
        this.layout = [.. layout.Split(null as char[], StringSplitOptions.RemoveEmptyEntries).Select(x => x.Split(':')).Select(x => (x[0], x[1]))];

    public object this[string name]
    {
        get => values[name];
        set => values[name] = value;
    }

    public static RawRecord Read(BinaryReader s, string layout)
    {
        var record = new RawRecord(layout);
        foreach (var (name, type) in record.layout)
            record[name] = ReadValue(s, type);
        return record;
    }

    public int Int(string name) => Convert.ToInt32(values[name], CultureInfo.InvariantCulture);

    public RawRecord Copy()
    {
        var copy = new RawRecord(string.Join(' ', layout.Select(x => $"{x.Name}:{x.Type}")));
        foreach (var (name, value) in values)
            copy[name] = value;
        return copy;
    }

    public void Write(BinaryWriter s)
    {
        foreach (var (name, type) in layout)
            WriteValue(s, type, values.GetValueOrDefault(name));
    }

    private static object ReadValue(BinaryReader s, string type) => type switch
    {
        "int64" => s.ReadInt64(),
        "int32" => s.ReadInt32(),
        "float" => s.ReadSingle(),
        "bool" => s.ReadBoolean(),
        "text" => s.ReadString(),
        "guid" => new Guid(s.ReadBytes(16)),
        "time" => s.ReadBoolean() ? s.ReadInt64() : s.ReadInt64(),
        "bytes" => s.ReadInt32() is var count and >= 0 ? s.ReadBytes(count) : [],
        _ => throw new ArgumentException(type),
    };

    private static void WriteValue(BinaryWriter s, string type, object? value)
    {
        switch (type)
        {
            case "int64": s.Write(Convert.ToInt64(value ?? 0, CultureInfo.InvariantCulture)); break;
            case "int32": s.Write(Convert.ToInt32(value ?? 0, CultureInfo.InvariantCulture)); break;
            case "float": s.Write(Convert.ToSingle(value ?? 0, CultureInfo.InvariantCulture)); break;
            case "bool": s.Write((bool)(value ?? false)); break;
            case "text": s.Write((string)(value ?? "")); break;
            case "guid": s.Write(((Guid)(value ?? Guid.Empty)).ToByteArray()); break;
            case "time":
                s.Write(true);
                s.Write((long)(value ?? 0L));
                break;
            case "bytes":
                byte[] bytes = (byte[])(value ?? Array.Empty<byte>());
                s.Write(bytes.Length);
                s.Write(bytes);
                break;
            default: throw new ArgumentException(type);
        }
    }
}
