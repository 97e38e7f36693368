using System.Text;

namespace ClientLogicTests.Lobby.Peer;

/// <summary>What the lobby sends back, put together byte by byte.</summary>
internal sealed record RawAnswer(int Status, byte[] Body)
{
    /// <summary>The line is cut instead of an answer.</summary>
    public static RawAnswer Cut { get; } = new(0, []);

    /// <summary>Nothing comes for half a minute.</summary>
    public static RawAnswer Silence { get; } = new(-1, []);

    /// <summary>Called when the head of the answer is on its way, and the rest isn't.</summary>
    public Action? Halfway { get; init; }

    /// <summary>A success without a list of results.</summary>
    public static RawAnswer WithoutResult(RawRequest request) => Envelope(request, s =>
    {
        s.Write(true);
        s.Write(-1);
        s.Write(false);
    });

    /// <summary>A success with at most one result: its type's number and its fields.</summary>
    public static RawAnswer Good(RawRequest request, string? type = null, Action<BinaryWriter>? write = null) => Envelope(request, s =>
    {
        s.Write(true);
        s.Write(type == null ? 0 : 1);
        if (type != null)
        {
            s.Write(true);
            s.Write(new Guid(type).ToByteArray());
            write!(s);
        }

        s.Write(false);
    });

    public static RawAnswer Refusal(RawRequest request, int reason) => Envelope(request, s =>
    {
        s.Write(false);
        s.Write(-1);
        s.Write(true);
        s.Write(new Guid("0d14941e-f5f0-4a7d-bd3f-72900916f89a").ToByteArray());
        s.Write("other");
        s.Write("");
        s.Write(reason);
        s.Write(-1);
    });

    private static RawAnswer Envelope(RawRequest request, Action<BinaryWriter> write)
    {
        var body = new MemoryStream();
        using var s = new BinaryWriter(body, Encoding.UTF8);
        s.Write((short)1);
        s.Write(true);
        s.Write(new Guid("3584612c-1d5e-4af3-acb6-d52bf1ebecfd").ToByteArray());
        s.Write(request.Uid.ToByteArray());
        s.Write(request.Name);
        write(s);
        return new RawAnswer(200, body.ToArray());
    }
}
