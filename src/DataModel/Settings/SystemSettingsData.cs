/*
 * Holds the intervals, in whole seconds, for duelist requests, keep-alive and profile upload.
 * SettingsData carries it as System, and Fields fixes the order of the values in the stream.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class SystemSettingsData : Record
{
    public int DuelistInfoRequestsIntervalSec { get; set; }

    public int KeepAlivePeriodSec { get; set; }

    public int ProfileUploadIntervalSec { get; set; }

    protected override void Fields(FieldStream f)
    {
        DuelistInfoRequestsIntervalSec = f.Int32(DuelistInfoRequestsIntervalSec);
        KeepAlivePeriodSec = f.Int32(KeepAlivePeriodSec);
        ProfileUploadIntervalSec = f.Int32(ProfileUploadIntervalSec);
    }
}
