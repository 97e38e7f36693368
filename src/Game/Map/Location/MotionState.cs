namespace OrvikClient.Map;

public enum MotionState
{
    Idle = 0,
    Walk = 1,
    Run = 2,
}
