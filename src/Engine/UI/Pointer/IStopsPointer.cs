using System.Numerics;

namespace SceneEngine;

/// <summary>A part that stops the pointer where it says, whatever its object looks like.</summary>
public interface IStopsPointer
{
    /// <param name="place">In the object's own space, also outside its rectangle.</param>
    bool Stops(Vector2 place);
}
