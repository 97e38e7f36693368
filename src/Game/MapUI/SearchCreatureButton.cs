/*
 * Runs the button for the creature search and its countdown. StartSearchCreature sets the icon and
 * the time and attaches to the second tick; each tick shows the time, takes one second off and
 * ends the search when none is left. The sign of searchCreatureTimerSec is what tells a running
 * search from none, so ShowState has to follow its changes.
 */
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.MapUI;

/// <summary>Opens the search for creatures; while one runs, it shows whom the player looks for and how long still.</summary>
public sealed class SearchCreatureButton : Component
{
    private readonly float searchCreatureTimeSec = 60;
    private readonly SceneObject content;
    private readonly SceneObject pSearchTimer;
    private readonly Text lbSearchTimer;
    private readonly SceneObject btSearchInactive;
    private readonly SceneObject btSearchActive;
    private readonly Image searchActiveIcon;
    private readonly SceneObject newCreaturesIcon;

    /// <summary>Seconds left; below 0 while nobody is looked for.</summary>
    private float searchCreatureTimerSec = -1;

    private bool IsSearching => searchCreatureTimerSec >= 0;

    /// <summary>
    /// Leaves the content hidden until EnableContent(true) is called.
    /// </summary>
    public void Init()
    {
        TryEnableNewSearchCreatureIcon(false);
        pSearchTimer.SetActive(false);
        ShowState();
        content.SetActive(false);
    }

    public void EnableContent(bool v) => content.SetActive(v);

    /// <summary>There are others to look for.</summary>
    public void TryEnableNewSearchCreatureIcon(bool v) => newCreaturesIcon.SetActive(v && !IsSearching);

    /// <summary>Counts down from the beginning.</summary>
    public void StartSearchCreature(CreatureData data)
    {
        // Detaches the handler of a search that still runs; with two attached, the time would fall
        // by 2 each second.
        StopSearchCreatureTimer();
        searchActiveIcon.Src = GlobalSettings.S.LoadParameters(data)?.View.avatarImage;
        pSearchTimer.SetActive(true);
        Client.S.GameEvents.OnSecondsTick += GameEvents_OnSecondsTick;
        searchCreatureTimerSec = searchCreatureTimeSec;
        newCreaturesIcon.SetActive(false);
        // Fills the label at once instead of a second later: it shows 60 and leaves 59. The tick
        // that shows 1 leaves 0 and ends the search.
        GameEvents_OnSecondsTick();
    }

    /// <summary>
    /// Can be called when no search runs, since removing a handler that isn't attached does
    /// nothing.
    /// </summary>
    public void StopSearchCreatureTimer()
    {
        if (Client.S?.GameEvents is { } events)
            events.OnSecondsTick -= GameEvents_OnSecondsTick;
        // Must be set before ShowState, which would otherwise still show the active button.
        searchCreatureTimerSec = -1;
        pSearchTimer.SetActive(false);
        searchActiveIcon.Src = null;
        ShowState();
    }

    public void OnSearchCreatureButtonClick()
    {
        newCreaturesIcon.SetActive(false);
        WindowManager.S.PushWindowOnce<SearchCreatureWindow>(new SearchCreatureWindow.WindowArgs { SearchCreatureTimerSec = searchCreatureTimerSec });
    }

    /// <summary>
    /// The events can outlive this button, and would go on calling it if it stayed attached.
    /// </summary>
    protected override void OnDestroy() => StopSearchCreatureTimer();

    private void GameEvents_OnSecondsTick()
    {
        lbSearchTimer.Value = FormatUtils.FormatTimerMMSS(searchCreatureTimerSec);
        searchCreatureTimerSec--;
        if (searchCreatureTimerSec <= 0)
        {
            // The trail stops this button as well, unless it has gone already.
            SearchCreatureMarkerController.S?.Hide();
            StopSearchCreatureTimer();
        }

        ShowState();
    }

    private void ShowState()
    {
        btSearchInactive.SetActive(!IsSearching);
        btSearchActive.SetActive(IsSearching);
    }
}
