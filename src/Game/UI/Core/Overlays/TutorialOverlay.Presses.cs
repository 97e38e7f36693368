using OrvikClient.Helpers;

namespace OrvikClient.UI.Core;

/// <content>A control that has to be pressed: its copy lies above everything, with an arrow at it.</content>
public sealed partial class TutorialOverlay
{
    private readonly RectNode tutorialArrow;
    private readonly RectNode tutorialArrowRoot;
    private SceneObject? srcObject;
    private SceneObject? forcePressObject;
    private ForceArrowSide arrow;

    public enum ForceArrowSide
    {
        None = 0,
        Left = 1,
        Top = 2,
        Right = 3,
        Bottom = 4,
    }

    public void ForcePressOn<T>(T source, ForceArrowSide side)
        where T : Component
    {
        Log.Log($"ForcePressOn: {source.GetFullPath()} a={side}");
        EndForcedPress();
        (srcObject, arrow) = (source.Owner, side);
        var copy = source.Instantiate(Node);
        forcePressObject = copy.Owner;
        if (copy is ITutorialCloneable cloneable)
            cloneable.AfterObjectCloned(source);
        FollowForcedPress();
    }

    private void EndForcedPress()
    {
        forcePressObject.OrNone()?.Destroy();
        (srcObject, forcePressObject, arrow) = (null, null, ForceArrowSide.None);
        tutorialArrowRoot.Owner.SetActive(false);
    }

    /// <summary>Keeps the copy where its control is, and as large.</summary>
    private void FollowForcedPress()
    {
        if (srcObject.OrNone()?.Node is not RectNode source || forcePressObject.OrNone()?.Node is not RectNode copy)
            return;
        copy.SetAnchors(new Vector2(0.5f), new Vector2(0.5f));
        copy.Size = source.Size;
        copy.Position = source.Position;
        PlaceArrow(copy);
    }

    private void PlaceArrow(RectNode at)
    {
        if (arrow == ForceArrowSide.None || WindowManager.S.UICamera is not { } camera)
            return;
        tutorialArrowRoot.Owner.SetActive(true);
        var area = tutorialArrowRoot.ToLocalSpace(at, camera);
        (tutorialArrow.AnchoredPosition, float turn) = arrow switch
        {
            ForceArrowSide.Left => (new Vector2(area.Min.X, area.Center.Y), 0),
            ForceArrowSide.Top => (new Vector2(area.Center.X, area.Max.Y), 270),
            ForceArrowSide.Right => (new Vector2(area.Max.X, area.Center.Y), 180),
            _ => (new Vector2(area.Center.X, area.Min.Y), 90f),
        };
        tutorialArrow.LocalEuler = new Vector3(0, 0, turn);
    }
}
