using RuvAzor.Data;

namespace OrvikClient.MapUI;

/// <summary>Opens the search for creatures and counts down while one runs.</summary>
public sealed class SearchCreatureButton : Component
{
    public void StartSearchCreature(CreatureData data)
    {
    }

    public void StopSearchCreatureTimer()
    {
    }

    /// <summary>There are others to look for.</summary>
    public void TryEnableNewSearchCreatureIcon(bool v)
    {
    }
}
