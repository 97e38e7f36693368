using LibCore.Serialization;

namespace RuvAzor.Data;

public class TimeSyncRes : Record
{
    public long ServerTimeUTC { get; set; }

    protected override void Fields(FieldStream f)
    {
        ServerTimeUTC = f.Int64(ServerTimeUTC);
    }
}
