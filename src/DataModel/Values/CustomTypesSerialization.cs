using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>The element encodings that the data model adds to the binary record format.</summary>
public static class CustomTypesSerialization
{
    public static void Write(this BinaryWriter s, ResourceType v) => s.Write(v.name ?? "");

    public static ResourceType ReadResourceType(this BinaryReader s) => new(s.ReadString());

    public static void Write(this BinaryWriter s, RewardType v) => s.Write(v.name ?? "");

    public static RewardType ReadRewardType(this BinaryReader s) => new(s.ReadString());

    public static void Write(this BinaryWriter s, UiUserEvent v) => s.Write(v.name ?? "");

    public static UiUserEvent ReadUiUserEvent(this BinaryReader s) => new(s.ReadString());

    public static void Write(this BinaryWriter s, ResourceType[]? v)
    {
        s.Write(v?.Length ?? -1);
        foreach (var item in v ?? [])
            s.Write(item);
    }

    public static ResourceType[]? ReadResourceTypeArray(this BinaryReader s)
    {
        int count = s.ReadCount();
        if (count < 0)
            return null;
        var result = new ResourceType[count];
        for (int i = 0; i < count; i++)
            result[i] = s.ReadResourceType();
        return result;
    }

    public static void Write(this BinaryWriter s, GlobalCoordinates v)
    {
        s.Write(v.Latitude);
        s.Write(v.Longitude);
    }

    public static GlobalCoordinates ReadGlobalCoordinates(this BinaryReader s) => new(s.ReadDouble(), s.ReadDouble());
}
