using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>How copies of the profile carry places on the globe.</summary>
public sealed class GlobalCoordinatesSerializer : ValueSerializer<GlobalCoordinates>
{
    public override void Write(GlobalCoordinates value, BinaryWriter writer) => writer.Write(value);

    public override GlobalCoordinates Read(BinaryReader reader) => reader.ReadGlobalCoordinates();
}

/// <summary>How copies of the profile carry the names of resources.</summary>
public sealed class ResourceTypeSerializer : ValueSerializer<ResourceType>
{
    public override void Write(ResourceType value, BinaryWriter writer) => writer.Write(value);

    public override ResourceType Read(BinaryReader reader) => reader.ReadResourceType();
}

/// <summary>How copies of the profile carry the names of rewards.</summary>
public sealed class RewardTypeSerializer : ValueSerializer<RewardType>
{
    public override void Write(RewardType value, BinaryWriter writer) => writer.Write(value);

    public override RewardType Read(BinaryReader reader) => reader.ReadRewardType();
}
