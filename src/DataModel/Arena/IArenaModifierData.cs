namespace RuvAzor.Data;

/// <summary>A list of values that some creatures have: either only they may fight, or they may not.</summary>
public interface IArenaModifierData
{
    IncludeOrExcludeType IncludeOrExclude { get; }
}
