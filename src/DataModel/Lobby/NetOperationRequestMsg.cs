using LibCore.Serialization;

namespace RuvAzor.Data;

public class NetOperationRequestMsg : Record
{
    public Guid RequestUid { get; set; }

    public NetOperationSessionData? Session { get; set; }

    public NetOperationRequest? Request { get; set; }

    protected override void Fields(FieldStream f)
    {
        RequestUid = f.Guid(RequestUid);
        Session = f.Record(Session);
        Request = f.Abstract(Request);
    }
}
