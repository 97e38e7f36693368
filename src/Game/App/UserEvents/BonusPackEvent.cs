using OrvikClient.Shop;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>The offer of a bonus pack, once for each time that it is there.</summary>
public sealed class BonusPackEvent : IUserEventHandler
{
    public bool CanShow(IUserEventArgs? args) =>
        args is Args { PackData: { } pack } && BonusPacksConroller.IsOffered(pack, GameplayTime.UtcTicks) && !StarterPackWindow.WasReported(pack);

    public Task ShowAsync(IUserEventArgs? args, CancellationToken ct) => StarterPackWindow.ShowStarterPackWindowAsync((args as Args)?.PackData, ct);

    public sealed record Args(BonusPackData PackData) : IUserEventArgs;
}
