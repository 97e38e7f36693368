/*
 * Wraps one request with its id and session, and takes its log name and NeedLog from that request.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>What the game sends to the lobby: one request in its envelope.</summary>
[BinSerializable("15ac8fc5-5f8a-4131-9677-474cc09818bd")]
public sealed class NetOperationRequestMsg : NetRequest
{
    public Guid RequestUid { get; set; }

    public NetOperationSessionData? Session { get; set; }

    public NetOperationRequest? Request { get; set; }

    /// <summary>
    /// An envelope without a request is logged.
    /// </summary>
    public override bool NeedLog => Request?.NeedLog ?? true;

    /// <summary>
    /// Gives the inner request's type name, not the envelope's, or an empty text without a request.
    /// </summary>
    public override string GetName() => Request?.GetType().Name ?? "";

    protected override void Fields(FieldStream f)
    {
        RequestUid = f.Guid(RequestUid);
        Session = f.Record(Session);
        Request = f.Abstract(Request);
    }
}
