using RuvAzor.Data.Shop;

namespace OrvikClient.App;

/// <summary>The offer of a bonus pack.</summary>
public static class BonusPackEvent
{
    public sealed record Args(BonusPackData PackData) : IUserEventArgs;
}
