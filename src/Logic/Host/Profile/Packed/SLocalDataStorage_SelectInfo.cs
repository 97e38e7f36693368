namespace RuvAzor.Host;

/// <summary>As much of a stored profile as its summary needs.</summary>
public sealed class SLocalDataStorage_SelectInfo
{
    public SProfileFullInfo_SelectInfo? Profile { get; set; }
}

public sealed class SProfileFullInfo_SelectInfo
{
    public SProfileBase_SelectInfo? Base { get; set; }

    public SProfileCollection_SelectInfo? Collection { get; set; }

    public SProfileProgress_SelectInfo? Progress { get; set; }
}

public sealed class SProfileBase_SelectInfo
{
    public long PlayerId { get; set; }

    public long? LastIncubationEggTypeId { get; set; }
}

public sealed class SProfileCollection_SelectInfo
{
    public SCollectedCreatureInfo[] Creatures { get; set; } = [];
}

public sealed class SProfileProgress_SelectInfo
{
    public SProfileResourceInfo[]? ResourcesV2 { get; set; }

    public int Level { get; set; }
}
