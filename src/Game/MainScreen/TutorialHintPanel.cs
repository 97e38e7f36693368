using OrvikClient.Helpers;
using OrvikClient.UI.Core;

namespace OrvikClient.MainScreen;

/// <summary>A bubble with a text that points at a control.</summary>
public sealed class TutorialHintPanel : Component
{
    private readonly RectNode root;
    private readonly Text lbHintMessage;
    private readonly RectNode hintArrowRect;
    private readonly RectNode hintArrow;
    private readonly float hintOffset = 30;

    /// <summary>To the edges of the screen.</summary>
    private readonly float margin = 20;

    [NotCopied]
    private Component? source;

    private float heightOffset;
    private TutorialOverlay.HintSide side;

    public void Init(Component srcObject, float heightOffset, string message, TutorialOverlay.HintSide side)
    {
        (source, this.heightOffset, this.side) = (srcObject, heightOffset, side);
        lbHintMessage.Value = message;

        // What it points at may have come in this very frame, and has yet to find its place.
        Engine.Interface.Layout();
        Place();
    }

    /// <summary>Beside what it points at, wherever that is now.</summary>
    public void Place()
    {
        if (source.OrNone() is not { } srcObject || WindowManager.S?.UICamera is not { } camera)
            return;
        float scale = TutorialOverlay.BubbleScale;
        root.LocalScale = new Vector3(scale, scale, 1);
        var control = ((RectNode)root.Parent!).ToLocalSpace(srcObject.Rect, camera);
        float height = root.Size.Y * scale, distance = height / 2 + hintOffset + heightOffset;
        bool isAbove = side == TutorialOverlay.HintSide.Top;
        if (!isAbove && side is not (TutorialOverlay.HintSide.Bottom or TutorialOverlay.HintSide.Bottom_ArrowDown))
        {
            DebugEx.DefaultLog.LogError($"Unsupported side: {side}");
            return;
        }

        float most = Math.Max(0, ((RectNode)root.Parent!).Size.Y / 2 - height / 2 - margin);
        root.AnchoredPosition = new Vector2(0, Math.Clamp(isAbove ? control.Max.Y + distance : control.Min.Y - distance, -most, most));
        hintArrow.Owner.SetActive(side != TutorialOverlay.HintSide.Bottom_ArrowDown);
        var range = hintArrowRect.LocalRect;
        float aim = hintArrowRect.ToLocalSpace(srcObject.Rect, camera).Center.X;
        // A broad screen has room for the bubble to stand by its control.
        if (Owner.GetCanvas() is { IsBroad: true } canvas)
        {
            float room = Math.Max(0, (Engine.Screen.Width / canvas.Scale - root.Size.X * scale) / 2 - margin), place = Math.Clamp(aim * scale, -room, room);
            root.AnchoredPosition = root.AnchoredPosition with { X = place };
            aim -= place / scale;
        }

        float x = Math.Clamp(aim, range.Min.X, range.Max.X);
        hintArrow.AnchoredPosition = new Vector2(x, isAbove ? -range.Height / 2 : range.Height / 2);
        hintArrow.LocalEuler = new Vector3(0, 0, isAbove ? 0 : 180);
    }
}
