namespace OrvikClient.MainScreen;

/// <summary>An icon at the map's edge that is there only while it has something to tell. <see cref="MapIcons"/> asks it what it shows.</summary>
public abstract class MapIcon : Component
{
    private const float MoveSeconds = 0.25f;

    [NotCopied]
    private bool? isShown;

    /// <summary>Takes its room among the others, who make place softly.</summary>
    public bool IsShown
    {
        get => isShown ?? Owner.ActiveSelf;
        protected set
        {
            if (isShown == value)
                return;
            bool moves = isShown != null && Owner.Node.Parent is { Owner.ActiveInHierarchy: true };
            isShown = value;
            Tween.Kill(this);
            if (moves)
                Move(value);
            else
                Owner.SetActive(value);
        }
    }

    /// <summary>What swings now and then to be seen; none while nothing waits for the player.</summary>
    public virtual Node? Waiting => null;

    /// <summary>Shows how things are: each second, and when the player's profile has changed. What is shown already must cost nothing.</summary>
    public abstract void UpdateView();

    protected override void OnDisable()
    {
        Tween.Kill(this);
        Rest();
    }

    private void Move(bool isComing)
    {
        Owner.SetActive(true);
        var plane = GetComponent<Control>()!;
        Rect.FitsHeight = true;
        float height = plane.Measure(Rect.Size.X).Y;
        Rect.FitsHeight = false;
        Tween.Run(this, MoveSeconds, t => Place(isComing ? t : 1 - t)).Eased(Ease.OutCubic).Unscaled().Then(Rest);
        Place(isComing ? 0 : 1);

        void Place(float share)
        {
            plane.Alpha = share;
            Rect.SizeOffset = Rect.SizeOffset with { Y = height * share };
        }
    }

    private void Rest()
    {
        Rect.FitsHeight = true;
        GetComponent<Control>()?.Alpha = 1;
        Owner.SetActive(IsShown);
    }
}
