/*
 * Names the ways to orient an effect part, with fixed numbers.
 */
namespace OrvikClient.Fx;

public enum SpawnDirectionType
{
    Default = 0,
    RotateToTarget = 1,
}
