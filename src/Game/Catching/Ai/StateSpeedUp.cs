namespace OrvikClient.Catching;

/// <summary>Runs.</summary>
public sealed class StateSpeedUp : StateMove
{
    protected override float SpeedK => ViewParams.cMoving.speedUpK;
}
