namespace OrvikClient.Fx;

/// <summary>The moment of an ability's clip at which the effect on its owner begins.</summary>
public enum SourceSpawnTime
{
    AnimationStart = 0,
    FxEvent = 1,
    ActionEvent = 2,
}
