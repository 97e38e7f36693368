using OrvikClient.Helpers;

namespace OrvikClient.Catching;

/// <summary>What depends on the arena.</summary>
public sealed class CatchArenaSettings : Singleton<CatchArenaSettings>
{
    private readonly float shadowDistance = 75;
    private readonly float maxShootRange = 20;

    public float MaxShootRange => maxShootRange;

    protected override void OnCreate()
    {
        base.OnCreate();
        Engine.Stage.ShadowDistance = shadowDistance;
    }
}
