using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>What the client needs to show something on the map.</summary>
public interface IVisualMapItem
{
    int Id { get; }

    /// <summary>The record of the static data that describes it.</summary>
    long DataRef { get; }

    bool CanCreateView { get; }

    bool ShouldBeHiddenOutsideOfVisibilityArea { get; }

    bool IsPointOfInterest { get; }

    MapItemDesc ToDesc();
}
