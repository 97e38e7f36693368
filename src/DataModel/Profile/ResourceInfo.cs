/*
 * Pairs a resource type with a count, without limits on either.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("25faa48d-5907-4928-9425-7d832409d971")]
public class ResourceInfo
{
    public ResourceType Type { get; set; }

    public int Count { get; set; }
}
