/*
 * Holds the numbers that steer the filling of map quads: their size, the point grid, the spacing
 * between things, and limits on searches and points of interest. Fields reads or writes them in
 * one fixed order, with no check of ranges or of how the values fit together.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class MapGenerationData : Record
{
    public int QuadSizeMeters { get; set; }

    /// <summary>How many rows and columns of points for things a new quad gets.</summary>
    public short GridCount { get; set; }

    public int MinDistance { get; set; }

    public int MinPointsOfInterestDistance { get; set; }

    /// <summary>Kept free along the border of a quad, in metres.</summary>
    public int BorderSafeArea { get; set; }

    public int PortalPositionSearchAttempts { get; set; }

    public int PortalMinDistance { get; set; }

    public int ContractDeliveryTakerPositionSearchAttempts { get; set; }

    public int MaxPointsOfInterestPerQuad { get; set; }

    protected override void Fields(FieldStream f)
    {
        // Nearly all values here are Int32, so two swapped calls would still read without error
        // but exchange their meanings.
        QuadSizeMeters = f.Int32(QuadSizeMeters);
        // GridCount is a short and goes through Int16; changing its type changes the stored layout
        // too.
        GridCount = f.Int16(GridCount);
        MinDistance = f.Int32(MinDistance);
        MinPointsOfInterestDistance = f.Int32(MinPointsOfInterestDistance);
        BorderSafeArea = f.Int32(BorderSafeArea);
        PortalPositionSearchAttempts = f.Int32(PortalPositionSearchAttempts);
        PortalMinDistance = f.Int32(PortalMinDistance);
        ContractDeliveryTakerPositionSearchAttempts = f.Int32(ContractDeliveryTakerPositionSearchAttempts);
        MaxPointsOfInterestPerQuad = f.Int32(MaxPointsOfInterestPerQuad);
    }
}
