namespace OrvikClient.Helpers;

/// <summary>Moves something from where it is to a target, holds it there, jumps back and begins again.</summary>
/// <typeparam name="T">The kind of node that is moved.</typeparam>
public abstract class PingPongAnimBase<T> : Component
    where T : Node
{
    private readonly float periodSec = 1;
    private readonly float delaySec;
    private readonly Ease ease = Ease.OutCubic;
    private readonly bool updateWhilePaused;
    private T? tm;

    [NotCopied]
    private float moveK;

    protected override void OnCreate()
    {
        tm = this.GetExistingComponent<T>();
        if (tm != null)
            InitValues(tm);
    }

    protected override void OnEnable() => moveK = 0;

    protected override void OnUpdate()
    {
        if (periodSec == 0 || tm == null)
            return;
        moveK = MathEx.Frac(moveK + (updateWhilePaused ? Frame.UnscaledDelta : Frame.Delta) / (periodSec + delaySec));
        float moving = periodSec / (periodSec + delaySec);
        DoAnimate(tm, moveK < moving ? moveK / moving : 1, ease);
    }

    /// <summary>Remembers where it begins.</summary>
    protected abstract void InitValues(T node);

    protected abstract void DoAnimate(T node, float k, Ease curve);
}
