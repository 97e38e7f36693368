/*
 * Switches between three pictures by State, passes presses on through OnClick and, while the state
 * is Current, punches an object each time enough ticks of the game's seconds event have been
 * counted.
 */
using OrvikClient.Logic;

namespace OrvikClient.Campaigns;

/// <summary>What a place of an adventure's map looks like; where the player stands, it wobbles now and then.</summary>
public sealed class CampaignItemView : Component
{
    private readonly SceneObject activeView;
    private readonly SceneObject currentView;
    private readonly SceneObject doneView;
    private readonly Node? currentViewAnimatedObject;
    /// <summary>
    /// The count of ticks is divided by it, so it must not be 0.
    /// </summary>
    private readonly int currentViewAnimIntervalSec = 5;

    private int secondsShown;

    public event Action? OnClick;

    [NotCopied]
    public CampaignItemState State
    {
        get;
        set
        {
            field = value;
            // Even setting the same state again starts the count anew, so the next wobble is a
            // full interval away.
            secondsShown = 0;
            activeView.SetActive(value == CampaignItemState.Active);
            currentView.SetActive(value == CampaignItemState.Current);
            doneView.SetActive(value == CampaignItemState.Done);
        }
    }

    /// <summary>Every picture named "icon" shows whom one meets there.</summary>
    public void SetIcon(Sprite icon)
    {
        foreach (var image in Owner.GetComponentsInChildren<Image>(includeInactive: true).Where(x => x.Owner.Name == "icon"))
            image.Sprite = icon;
    }

    public void OnItemClick() => OnClick?.Invoke();

    protected override void OnStart() => Client.S.GameEvents.OnSecondsTick += GameEvents_OnSecondsTick;

    protected override void OnDestroy() => Client.S?.GameEvents.OnSecondsTick -= GameEvents_OnSecondsTick;

    private void GameEvents_OnSecondsTick()
    {
        // Ticks count only while the state is Current; with an interval of 5 it wobbles at the
        // 5th, 10th and 15th.
        if (State == CampaignItemState.Current && ++secondsShown % currentViewAnimIntervalSec == 0)
            currentViewAnimatedObject?.Punch(new Vector3(0, 0, 5), 0.5f, swings: 20).Unscaled();
    }
}
