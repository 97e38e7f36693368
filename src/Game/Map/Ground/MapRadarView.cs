using OrvikClient.Logic;
using RuvAzor.Data;

namespace OrvikClient.Map;

/// <summary>The circles round the player that show how far he can reach, with waves running out from him.</summary>
public sealed class MapRadarView : Component
{
    private readonly int segCount = 64;

    /// <summary>The ring at the player's feet reaches so far.</summary>
    private readonly float playerRadius = 3.4f;

    private readonly MapRenderLayer renderLayer;
    private readonly MapFxRingView? fxFireRing;

    private MapFxRingView? fxRingView;
    private GroundWave[] waves = [];
    private bool radarVisible;
    private (Vector3 Position, Quaternion Rotation) lastView;

    public void SetRadarVisible(bool visible)
    {
        if (radarVisible == visible)
            return;
        radarVisible = visible;
        renderLayer.InvalidateMesh();
    }

    public void SetFxRingViewVisible(bool visible)
    {
        if (fxRingView is not { } ring)
            return;
        ring.Owner.SetActive(visible);
        if (visible)
            ring.PlayFxRing();
        else
            ring.StopFxRing();
    }

    public void OnPositionUpdated() => renderLayer.InvalidateMesh();

    protected override void OnStart()
    {
        Map3D.S?.OnColorsChanged += BuildWaves;
        renderLayer.OnRender += Draw;
        BuildWaves();
        fxRingView = fxFireRing?.Instantiate(Node);
        SetFxRingViewVisible(false);
        SetRadarVisible(true);
        Client.S?.GameEvents.OnProfileUpdated += OnProfileUpdated;
    }

    protected override void OnLateUpdate()
    {
        bool hasChanged = false;
        foreach (var wave in waves)
            hasChanged |= wave.Update(Frame.Delta);
        if (MapEnvironmentController.S.OrNone()?.MainCamera.Node is { } eye && (eye.Position, eye.Rotation) is var view && view != lastView)
            (lastView, hasChanged) = (view, true);
        if (hasChanged && radarVisible)
            renderLayer.InvalidateMesh();
    }

    protected override void OnDestroy()
    {
        Map3D.S?.OnColorsChanged -= BuildWaves;
        Client.S?.GameEvents.OnProfileUpdated -= OnProfileUpdated;
        renderLayer.OnRender -= Draw;
    }

    /// <summary>A circle that is larger than the picture runs out softly before its lower edge.</summary>
    private static float StrengthAt(Vector3 place)
    {
        const float FadingShare = 0.2f;
        if (MapEnvironmentController.S.OrNone()?.MainCamera is not { } camera)
            return 1;
        var seen = camera.WorldToViewport(place);
        return seen.Z > 0 ? Math.Clamp(seen.Y / FadingShare, 0, 1) : 0;
    }

    private void BuildWaves()
    {
        waves = [.. (Map3D.S?.MapColors.waveSettings ?? []).Select(x => new GroundWave(x, overlaps: true))];
        renderLayer.InvalidateMesh();
    }

    /// <summary>He may reach further now.</summary>
    private void OnProfileUpdated(ProfileUpdateFlags flags)
    {
        if (flags.HasFlag(ProfileUpdateFlags.Progress))
            renderLayer.InvalidateMesh();
    }

    private void Draw(MapRenderLayer layer)
    {
        if (!radarVisible || !Owner.ActiveInHierarchy || Map3D.S is not { } map || Client.S?.Profile is not { } profile)
            return;
        float chests = profile.CalcChestOpeningDistance(), creatures = profile.CalcCatchingDistance();
        var center = Node.Position;
        var (near, far, player) = (map.MapColors.nearSettings, map.MapColors.farSettings, map.MapColors.playerSettings);
        layer.BuildCircle(center, 0, chests, segCount, near.borderWidth, near.centerColor, near.bgColor, near.borderColor, fadeFromCenter: true, StrengthAt);
        if (creatures > chests)
            layer.BuildCircle(center, chests, creatures, segCount, far.borderWidth, far.centerColor, far.bgColor, far.borderColor, fadeFromCenter: true, StrengthAt);
        layer.BuildCircle(
            center, 0, playerRadius, segCount / 2, player.borderWidth, player.centerColor, player.bgColor, player.borderColor, fadeFromCenter: true);
        fxRingView?.RadiusRotation = creatures;
        foreach (var wave in waves)
            wave.Draw(layer, center, chests, segCount);
    }
}
