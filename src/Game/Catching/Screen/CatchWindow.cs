using OrvikClient.Helpers;

namespace OrvikClient.Catching;

/// <summary>What lies over a catch: name, health, time, elements, bombs. It belongs to the scene, not to the windows.</summary>
public sealed class CatchWindow : Singleton<CatchWindow>
{
    private readonly JoystickScreenSensor joystickSensor;

    public JoystickScreenSensor JoystickPlane => joystickSensor;
}
