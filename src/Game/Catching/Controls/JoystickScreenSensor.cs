namespace OrvikClient.Catching;

/// <summary>A joystick as large as the screen: a dragged finger turns the camera, and with the creature in the line of fire a held one shoots.</summary>
public sealed class JoystickScreenSensor : Component, ICameraPositionUpdater, IAutoShootController
{
    public delegate void DraggingEventHandler(float totalDragTime);

    public delegate void ClickEventHandler(ClickCountType clickCount);

    /// <summary>Each frame of a drag, with its seconds so far.</summary>
    public event DraggingEventHandler? OnDragging;

    public event ClickEventHandler? OnClick;

    public enum ClickCountType
    {
        DoubleClick = 0,
    }

    public bool IsDragging => false;

    public bool EnableShooting { get; set; } = true;

    /// <summary>The sensitivity has changed.</summary>
    public void LoadSettings()
    {
    }

    /// <summary>A hand shows how to drag.</summary>
    public void SetTutorialHandVisible(bool v)
    {
    }

    public void UpdateCameraPosition() => OnDragging?.Invoke(0);

    public void UpdateAutoShoot(bool hasCreatureHit) => OnClick?.Invoke(ClickCountType.DoubleClick);
}
