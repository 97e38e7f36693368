using OrvikClient.Helpers;

namespace OrvikClient.Catching;

/// <summary>Runs a catch in its scene.</summary>
public sealed class CatchManager : Singleton<CatchManager>
{
    public void Play(CatchDesc desc)
    {
    }
}
