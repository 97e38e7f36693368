namespace OrvikClient.UI.Core;

/// <summary>How a popup comes and goes. It does nothing while its panel is already moving.</summary>
public sealed class PopupWindowAnimationManager : Component
{
    public enum AnimType
    {
        None = 0,
        Scale = 1,
        MoveFromUp = 2,
        MoveFromDown = 3,
        MoveFromLeft = 4,
        MoveFromRight = 5,
    }

    /// <summary>What moves; the object itself unless another one is named.</summary>
    public RectNode? Container { get; set; }

    public AnimType AnimationType { get; set; }

    public float ShowingDuration { get; set; } = 0.2f;

    public float HidingDuration { get; set; } = 0.15f;

    public bool HasAnimation => AnimationType != AnimType.None;

    public float GetShowingDuration() => ShowingDuration;

    public float GetHidingDuration() => HidingDuration;

    public void Showing()
    {
    }

    public void Hiding(Action? onCompleted) => onCompleted?.Invoke();
}
