using OrvikClient.Helpers;

namespace OrvikClient.Catching;

/// <summary>The interface of a catch.</summary>
public sealed class CatchUIRoot : Singleton<CatchUIRoot>
{
    private readonly CatchCrosshair catchCrosshair;

    public CatchCrosshair CatchCrosshair => catchCrosshair;
}
