using RuvAzor.Data;

namespace OrvikClient.Catching;

public static class CatchTypeExtensions
{
    /// <summary>Done with the amulet, which knows no elements.</summary>
    public static bool IsExorcism(this CatchType type) => type is CatchType.Exorcism or CatchType.ExorcismGlobalEvent;
}
