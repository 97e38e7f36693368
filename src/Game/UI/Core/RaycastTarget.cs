namespace OrvikClient.UI.Core;

/// <summary>Shows nothing and stops every pointer on the screen, so that nothing below a window is touched by mistake.</summary>
public sealed class RaycastTarget : Component, IStopsPointer
{
    public bool Stops(Vector2 place) => true;
}
