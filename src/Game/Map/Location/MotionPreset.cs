namespace OrvikClient.Map;

/// <summary>How fast keys carry the device about.</summary>
public enum MotionPreset
{
    Run = 0,
    Bike = 1,
    Car = 2,
}
