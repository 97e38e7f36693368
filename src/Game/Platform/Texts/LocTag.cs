using RuvAzor.Data;

namespace OrvikClient.Platform;

/// <summary>The places in texts that the client fills in: <c>Localizer.Get(key, LocTag.Amount.To(5))</c>.</summary>
public static class LocTag
{
    public static readonly TagDescription ResName = new("$(ResName)");
    public static readonly TagDescription Amount = new("$(Amount)");
    public static readonly TagDescription Time = new("$(Time)");
    public static readonly TagDescription Rarity = new("$(Rarity)");
    public static readonly TagDescription Level = new("$(Level)");
    public static readonly TagDescription Name = new("$(Name)");
    public static readonly TagDescription BannedTime = new("$(BannedTime)");
    public static readonly TagDescription CreatureName = new("$(CreatureName)");
    public static readonly TagDescription Address = new("$(Address)");
    public static readonly TagDescription World = new("$(World)");
    public static readonly TagDescription Version = new("$(Version)");
    public static readonly TagDescription ErrorCode = new("$(ErrorCode)");
}
