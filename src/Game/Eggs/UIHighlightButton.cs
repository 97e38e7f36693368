namespace OrvikClient.Eggs;

/// <summary>The nest that an egg lies in: empty, with an egg, with one that is being warmed, or with one that is done.</summary>
public sealed class UIHighlightButton : Component
{
    private const float WobbleDegrees = 5;
    private const float WobbleSeconds = 0.9f;

    /// <summary>Between two wobbles of an egg that only grows.</summary>
    private const float CalmSeconds = 4;

    private const float ReadySeconds = 1.4f;

    private readonly Image MainIcon;
    private readonly Control pActive;
    private readonly Text EmptyIconSlotOne;
    private readonly SceneObject backHeat;
    private readonly SceneObject heatFrame;
    private readonly SceneObject IncubationReady;

    [NotCopied]
    private float untilWobble;

    public bool IsEmpty => !MainIcon.Owner.ActiveSelf;

    public void SetEmpty() => Show(hasEgg: false);

    /// <param name="icon">The egg.</param>
    public void SetFull(string? icon)
    {
        MainIcon.Src = icon;
        Show(hasEgg: true);
    }

    /// <summary>An empty nest never shines.</summary>
    public void Highlight(bool b) => pActive.Owner.SetActive(b && !IsEmpty);

    public void SetHeating(bool isHeat)
    {
        backHeat.SetActive(isHeat);
        heatFrame.SetActive(isHeat);
    }

    public void SetIncubationReady(bool isReady) => IncubationReady.SetActive(isReady);

    protected override void OnUpdate()
    {
        untilWobble -= Frame.Delta;
        if (IsEmpty || untilWobble > 0 || !(backHeat.ActiveSelf || IncubationReady.ActiveSelf))
            return;
        untilWobble = IncubationReady.ActiveSelf ? ReadySeconds : CalmSeconds;
        MainIcon.Node.Punch(new Vector3(0, 0, WobbleDegrees), WobbleSeconds, swings: 6);
    }

    private void Show(bool hasEgg)
    {
        MainIcon.Owner.SetActive(hasEgg);
        EmptyIconSlotOne.Owner.SetActive(!hasEgg);
    }
}
