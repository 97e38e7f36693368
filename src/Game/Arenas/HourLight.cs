using LibCore.Running;
using OrvikClient.App;

namespace OrvikClient.Arenas;

/// <summary>
/// Lights a scene as the hour is where the player lives: by one of the objects for day, dusk and night. In his first steps the sun shines.
/// </summary>
public sealed class HourLight : Component
{
    private const int Dawn = 5;
    private const int Morning = 8;
    private const int Evening = 19;
    private const int Night = 22;

    private readonly SceneObject day = null!;
    private readonly SceneObject dusk = null!;
    private readonly SceneObject night = null!;

    protected override void OnCreate()
    {
        int hour = MainThread.Current.Time.GetLocalNow().Hour;
        var light = TutorialManager.TutorialActive || hour is >= Morning and < Evening ? day : hour is >= Dawn and < Night ? dusk : night;
        light.SetActive(true);
    }
}
