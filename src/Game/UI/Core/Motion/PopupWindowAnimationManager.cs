namespace OrvikClient.UI.Core;

/// <summary>How a popup comes and goes, whatever the game's time scale.</summary>
public sealed class PopupWindowAnimationManager : Component
{
    private const float HighestShare = 0.8f;
    private const float LargestScale = 1.5f;

    /// <summary>Where the panel stands when it doesn't move.</summary>
    [NotCopied]
    private Vector3? rest;

    [NotCopied]
    private bool isHiding;

    public enum AnimType
    {
        None = 0,
        Scale = 1,
        MoveFromUp = 2,
        MoveFromDown = 3,
        MoveFromLeft = 4,
        MoveFromRight = 5,
    }

    /// <summary>What moves; the object itself unless another one is named.</summary>
    public RectNode? Container { get; set; }

    public AnimType AnimationType { get; set; }

    public float ShowingDuration { get; set; } = 0.2f;

    public float HidingDuration { get; set; } = 0.15f;

    /// <summary>Off for what fills the screen from the start.</summary>
    public bool Grows { get; set; } = true;

    public bool HasAnimation => AnimationType != AnimType.None;

    public bool IsMoving => Tween.IsRunning(Moved);

    private RectNode Moved => Container ?? Rect;

    /// <summary>On a broad screen the panel grows until it is as high as fits.</summary>
    private float RestScale
    {
        get
        {
            if (!Grows || Owner.GetCanvas() is not { IsBroad: true } canvas)
                return 1;
            float height = Moved.Owner.GetComponent<Control>()?.Measure(Moved.Size.X).Y ?? 0;
            return Math.Clamp(HighestShare * canvas.Rect.Size.Y / Math.Max(1, height), 1, LargestScale);
        }
    }

    public float GetShowingDuration() => ShowingDuration;

    public float GetHidingDuration() => HidingDuration;

    /// <summary>What is in the panel may change, and the screen too.</summary>
    protected override void OnUpdate()
    {
        if (HasAnimation && !isHiding && !IsMoving)
            Moved.LocalScale = new Vector3(RestScale, RestScale, 1);
    }

    /// <summary>Does nothing while the panel is moving.</summary>
    public void Showing()
    {
        if (!HasAnimation || IsMoving)
            return;
        if (AnimationType == AnimType.Scale)
        {
            Moved.LocalScale = new Vector3(0, 0, 1);
            Moved.ScaleTo(RestScale, ShowingDuration).Unscaled();
            return;
        }

        rest = Moved.LocalPosition;
        Moved.LocalPosition += OutOfSight;
        Moved.MoveTo(rest.Value, ShowingDuration, wholeUnits: true).Unscaled();
    }

    /// <summary>Turns a panel round that is still coming; one that is going already goes on.</summary>
    /// <param name="onCompleted">Called once when the panel has gone.</param>
    public void Hiding(Action? onCompleted)
    {
        if (!HasAnimation || (isHiding && IsMoving))
            return;
        Tween.Kill(Moved);
        isHiding = true;
        var way = AnimationType == AnimType.Scale
            ? Moved.ScaleTo(0, HidingDuration)
            : Moved.MoveTo((rest ??= Moved.LocalPosition) + OutOfSight, HidingDuration, wholeUnits: true);
        way.Unscaled().Then(() =>
        {
            isHiding = false;
            onCompleted?.Invoke();
            // Whoever shows the panel without a movement finds it where it belongs.
            Moved.LocalScale = new Vector3(RestScale, RestScale, 1);
            Moved.LocalPosition = rest ?? Moved.LocalPosition;
        });
    }

    /// <summary>The way from the panel's place to beyond the edge of the screen.</summary>
    private Vector3 OutOfSight
    {
        get
        {
            var way = Moved.Size + (Owner.GetCanvas()?.Rect.Size ?? default) / 2;
            return AnimationType switch
            {
                AnimType.MoveFromUp => new Vector3(0, way.Y, 0),
                AnimType.MoveFromDown => new Vector3(0, -way.Y, 0),
                AnimType.MoveFromLeft => new Vector3(-way.X, 0, 0),
                _ => new Vector3(way.X, 0, 0),
            };
        }
    }
}
