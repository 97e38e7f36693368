using LibCore.Serialization;

namespace RuvAzor.Host;

/// <summary>A way to the other world; the client alone knows of it.</summary>
[BinSerializable("aa56c1a9-6b30-4753-b41b-1077a7ab87c4")]
public class MapPortalInfo : MapItemInfo;
