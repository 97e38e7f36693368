namespace RuvAzor.Data;

public struct ResourceChangeDelta
{
    public ResourceType Type { get; set; }

    public int Delta { get; set; }

    /// <summary>Where present, the new time from which the resource grows by itself.</summary>
    public long? LastRestoreTimeUTC { get; set; }
}
