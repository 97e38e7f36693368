namespace OrvikClient.Helpers;

/// <summary>Takes its object along into every other scene.</summary>
public sealed class DontDestroyObject : Component
{
    protected override void OnCreate() => Owner.SurvivesSceneLoad = true;
}
