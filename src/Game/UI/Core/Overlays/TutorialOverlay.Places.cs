using OrvikClient.Platform;
using RuvAzor.Host;

namespace OrvikClient.UI.Core;

/// <content>Where messages stand.</content>
public sealed partial class TutorialOverlay
{
    private readonly AnchorPresets defaultWindowAnchor = AnchorPresets.TopCenter;
    private readonly float defaultWindowYPosition = -400;
    private readonly AnchorPresets GPSIssuesHintWindowAnchor = AnchorPresets.TopCenter;
    private readonly float GPSIssuesHintWindowYPosition = -200;
    private readonly AnchorPresets GPSLinkHintWindowAnchor = AnchorPresets.BottomCenter;
    private readonly float GPSLinkHintWindowYPosition = 200;
    private readonly AnchorPresets EnergyDepletionHintWindowAnchor = AnchorPresets.BottomCenter;
    private readonly float EnergyDepletionHintWindowYPosition = 200;
    private readonly AnchorPresets NewCatchingInfoHintWindowAnchor = AnchorPresets.MiddleCenter;
    private readonly float NewCatchingInfoHintWindowYPosition = 188;

    /// <summary>Bubbles are read from further away on a broad screen.</summary>
    public static float BubbleScale => WindowManager.S?.UICanvasScaler is { IsBroad: true } ? 1.25f : 1;

    private void Screen_Resized() => FollowScreenAsync().RunInParrallel(configureAwait: true);

    /// <summary>What the hints point at has found its new place by the next frame.</summary>
    private async Task FollowScreenAsync()
    {
        await Frame.Next();
        PlaceMessage(CurrentOffsetType);
        foreach (var hint in hintsList)
            hint.Place();
    }

    private void PlaceMessage(OffsetType offsetType)
    {
        var (anchor, y) = offsetType switch
        {
            OffsetType.GPSIssuesHint => (GPSIssuesHintWindowAnchor, GPSIssuesHintWindowYPosition),
            OffsetType.GPSLinkHint => (GPSLinkHintWindowAnchor, GPSLinkHintWindowYPosition),
            OffsetType.EnergyDepletionHint => (EnergyDepletionHintWindowAnchor, EnergyDepletionHintWindowYPosition),
            OffsetType.NewCatchingInfo => (NewCatchingInfoHintWindowAnchor, NewCatchingInfoHintWindowYPosition),
            _ => (defaultWindowAnchor, defaultWindowYPosition),
        };
        windowRT.SetAnchor(anchor, 0, y);
        windowRT.LocalScale = new Vector3(BubbleScale, BubbleScale, 1);
    }
}
