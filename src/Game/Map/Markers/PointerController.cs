using OrvikClient.Helpers;

namespace OrvikClient.Map;

/// <summary>An arrow beside the player that points to something far away.</summary>
/// <typeparam name="T">The pointer's own class.</typeparam>
public abstract class PointerController<T> : Singleton<T>
    where T : PointerController<T>
{
    /// <summary>Turned to the target; the arrow stands ahead of it.</summary>
    private readonly Node rotationRoot;

    private readonly SceneObject directionArrow;

    /// <summary>How far beyond the player's reach the arrow stands.</summary>
    private readonly int arrowOffset = 5;

    public bool IsArrowEnabled => directionArrow.ActiveSelf;

    /// <summary>The distance from which on the arrow shows.</summary>
    protected abstract float ShownFrom { get; }

    protected abstract float Reach { get; }

    protected abstract Vector3? FindTarget();

    protected override void OnCreate()
    {
        base.OnCreate();
        directionArrow.SetActive(false);
    }

    protected override void OnUpdate()
    {
        bool isFar = FindTarget() is { } target && Node.ToLocalPoint(target).Length() >= ShownFrom;
        directionArrow.SetActive(isFar);
        if (!isFar)
            return;
        directionArrow.Node.SetZ(Reach + arrowOffset);
        rotationRoot.LookAt(FindTarget()!.Value);
    }
}
