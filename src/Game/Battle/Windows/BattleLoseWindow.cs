namespace OrvikClient.Battle;

/// <summary>The player has lost, and is told to try again.</summary>
public sealed class BattleLoseWindow : RatedBattleWindow
{
    private readonly SceneObject pMissionText;

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        pMissionText.SetActive(!ShowRating(NeededArgs<WindowArgs>(), "{0}", skipsNothing: false));
    }

    public sealed class WindowArgs : RatedArgs;
}
