using OrvikClient.Helpers;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <summary>The label over one thing of the map: a sign, a name, a time, or what there is to fetch.</summary>
public sealed partial class MapItemHint : Component
{
    private readonly Control content;
    private readonly Vector2 defaultContractImageSize = new(154);
    private bool isActive = true;

    /// <summary>The end of the time that the texts show; 0 for none.</summary>
    private long renewTimeUTC;

    private float shownSec;

    [NotCopied]
    private MapItemInfo? lastKnownItemInfo;

    private bool scaleContractImage;

    private float SecondsToRenew => (float)GameplayTime.SecondsUntil(renewTimeUTC);

    /// <summary>It has something to show; off the screen its content hides.</summary>
    public new bool IsActive
    {
        get => isActive;
        set
        {
            if (SetPropertyUtility.SetStruct(ref isActive, value))
                Owner.SetActive(value);
        }
    }

    /// <summary>What it follows; none once that has gone.</summary>
    [NotCopied]
    public Node? LinkedTransform
    {
        get => field is { Owner.IsDestroyed: false } ? field : null;
        private set;
    }

    /// <summary>From the player, squared.</summary>
    internal float Distance { get; private set; }

    /// <summary>Shows a thing and follows it.</summary>
    public void SetData(MapItemInfo info, Node linkedTransform)
    {
        IsActive = true;
        LinkedTransform = linkedTransform;
        if (MapItemsHintManager.S?.PlayerWorldPos2D is { } player)
            UpdateDistance(player);
        UpdateView(info);
        UpdatePosition();
    }

    public void UpdateView(MapItemInfo? info)
    {
        lastKnownItemInfo = info;
        scaleContractImage = false;
        renewTimeUTC = 0;
        Show(info);
    }

    public void UpdatePosition()
    {
        var place = hasSomethingToShow && LinkedTransform is { } thing ? MapItemsHintManager.Project(thing.Position, Node.Parent!) : null;
        content.Owner.SetActive(place != null);
        if (place is not { } seen)
            return;
        var whole = KeepWhole(seen);
        if (Node.LocalPosition.ToXY() != whole)
            Node.LocalPosition = new Vector3(whole, 0);
        UpdateAlpha(seen);
    }

    internal bool IsSeenAt(Vector2 pixels) => content.Owner.ActiveInHierarchy && content.Alpha >= Readable
        && WindowManager.S?.UICamera is { } camera && camera.ScreenToLocal(content.Node, pixels, out var place) && content.Rect.LocalRect.Contains(place);

    internal void UpdateDistance(Vector2 player) =>
        Distance = LinkedTransform is { } thing ? Vector2.DistanceSquared(player, new Vector2(thing.Position.X, thing.Position.Z)) : 0;

    protected override void OnUpdate()
    {
        if (renewTimeUTC > 0 && MathF.Ceiling(SecondsToRenew) != shownSec)
        {
            if (SecondsToRenew > 0)
                ShowTime();
            else
                UpdateView(lastKnownItemInfo);
        }

        if (scaleContractImage)
            ScaleContractImage();
    }

    /// <summary>No label is cut or lies under the icons at the sides while its thing is on the screen.</summary>
    private Vector2 KeepWhole(Vector2 place)
    {
        if (MapItemsHintManager.S is not { } hints)
            return place;
        var size = content.Rect.Size;
        float room = hints.RoomAt(isRight: place.X > 0, place.Y, place.Y + size.Y) - size.X / 2;
        return place with { X = MathF.CopySign(MathF.Min(MathF.Abs(place.X), MathF.Max(0, room)), place.X) };
    }

    private void ShowTime()
    {
        shownSec = MathF.Ceiling(SecondsToRenew);
        lbTextCenter.Value = FormatUtils.FormatTimerDynamicShort(SecondsToRenew);
    }

    /// <summary>Signs of contracts shrink with the distance.</summary>
    private void ScaleContractImage()
    {
        float factor = 1;
        if (MapItemsHintManager.S?.PlayerWorldPos2D is { } player && LinkedTransform is { } thing)
        {
            var settings = StaticData.S.Settings;
            float distance = Vector2.Distance(player, new Vector2(thing.Position.X, thing.Position.Z));
            float range = settings.ContractHintIconScalingMaxDistance - settings.ContractHintIconScalingMinDistance;
            float t = Math.Clamp((distance - settings.ContractHintIconScalingMinDistance) / range, 0, 1);
            factor = settings.ContractHintIconScalingMaxFactor - settings.ContractHintIconScalingMinFactor * t;
        }

        contractImage.Rect.Size = defaultContractImageSize * factor;
    }
}
