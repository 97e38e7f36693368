using OrvikClient.App;
using OrvikClient.Helpers;

namespace OrvikClient.Catching;

/// <summary>Runs a catch in its scene.</summary>
public sealed class CatchManager : Singleton<CatchManager>
{
    public event Action? OnCurrentStepChanged;

    public enum StepType
    {
        NotInit = 0,
        Startup = 1,
        Catch = 2,
        Win = 3,
        Failed = 4,
    }

    public StepType CurrentStep { get; set; }

    public CatchDesc? Desc { get; private set; }

    /// <summary>Seconds left.</summary>
    public float CatchTimer { get; private set; }

    public bool IsShooting { get; set; }

    public IAutoShootController? AutoShootController { get; private set; }

    /// <summary>For this catch; the settings keep theirs.</summary>
    public ClientSettings.CatchMode CatchControlsMode { get; set; }

    public Camera? GetCatchStandartCamera() => null;

    public void Play(CatchDesc desc)
    {
        Desc = desc;
        OnCurrentStepChanged?.Invoke();
    }

    /// <summary>An arrow over the creature.</summary>
    public void ShowTutorialMarker(bool v)
    {
    }

    public void Cheat_Win()
    {
    }

    public void Cheat_Lose()
    {
    }
}
