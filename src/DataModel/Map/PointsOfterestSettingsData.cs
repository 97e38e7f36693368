using LibCore.Serialization;

namespace RuvAzor.Data;

public class PointsOfterestSettingsData : Record
{
    public object? PointsOfInterest { get; set; }

    protected override void Fields(FieldStream f)
    {
        /* CHECK PointsOfInterest: int32 count, then count elements each as `record MapPointOfInterestData` (Part 2.164) */
    }
}
