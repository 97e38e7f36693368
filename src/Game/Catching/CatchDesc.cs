using RuvAzor.Data;

namespace OrvikClient.Catching;

/// <summary>What a catch is started with.</summary>
public sealed class CatchDesc
{
    public CatchType cType { get; set; }
}
