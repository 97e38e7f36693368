using OrvikClient.Data;
using OrvikClient.Figures;
using OrvikClient.Logic;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>A creature to be caught.</summary>
public sealed class CreatureMapView : BaseCreatureMapView<IVisualMapItem, CreatureData>
{
    /// <summary>So much closer to the middle nobody is hidden by a claw any more.</summary>
    private const float Closer = 0.45f;

    private DisapperType disapperType;

    private MapCreatureMode Mode => (Info as MapCreatureInfo)?.Mode ?? MapCreatureMode.Default;

    private bool HasCaptive => Mode == MapCreatureMode.RescuedCharacter;

    /// <summary>Where the player stands with the creature: behind it, or beside it where a wall is close, on the side where he is seen and nobody else stands.</summary>
    public Vector3 GetAddObjectPosition()
    {
        if (!Place.IsAlive())
            return Vector3.Zero;
        var left = Place.AddObjectRef.LocalPosition;
        var right = left with { X = -left.X };
        Vector3[] spots = Parameters?.View.mapCover switch
        {
            _ when HasCaptive => [right, Beside(right)],
            MapCover.Left => [right, Beside(right), Beside(left)],
            MapCover.Right => [left, right with { X = right.X - Closer }, Beside(left)],
            MapCover.Behind => [Beside(right), Beside(left)],
            _ => [left, right, Beside(left), Beside(right)],
        };
        var places = Array.ConvertAll(spots, Place.ObjectRef.ToWorldPoint);
        return Map3D.S?.Map.FindSeen(places, MapEnvironmentController.S.MainCamera.Node.Position) ?? places[0];
    }

    /// <summary>How it will leave the map.</summary>
    public void SetDisapperType(DisapperType value) => disapperType = value;

    public override void Viewed(PlacePoint placePoint)
    {
        if (Data != null)
            Client.S.Profile.ViewCreatureAsync(Data.DataId).RunInParrallel(configureAwait: true);
    }

    protected override CreatureData? FindData(IVisualMapItem info)
    {
        if (!StaticData.S.Creatures.TryGetValue(info.DataRef, out var data))
            Log.LogError($"Cannot load creature data #{info.DataRef}");
        return data;
    }

    protected override CreatureView? SpawnModel(CreatureData data)
    {
        Parameters = GlobalSettings.S.LoadParameters(data);
        return Spawn(Parameters?.View.mapScale ?? 1);
    }

    protected override void OnModelCreated(CreatureData data, CreatureView model)
    {
        if (GetRingColor(data) is { } color)
            Place.ShowGroundBg(color);
        if (Info is MapGlobalCreatureInfo)
            ShowFx(UIGlobals.S?.globalCreatureFx);
        else if (Mode == MapCreatureMode.ExorcismGlobalEvent)
            ShowFx(UIGlobals.S?.exorcismGlobalEventFx);
        if (Mode is MapCreatureMode.Exorcism or MapCreatureMode.PowerMeter or MapCreatureMode.ExorcismGlobalEvent)
            CreateHint();
        if (HasCaptive)
            SpawnCaptive();
        MapPlaceManager.S.PlayAppearFx(Place.ObjectRef);
        Place.SetCreatureCollider(model.TargetRef.Position, data.HintAdditionalHeightOffset);
    }

    protected override void Leave(CreatureView model) => MapPlaceManager.S.OrNone()?.PlayDisappearFxAndDelete(model, disapperType);

    /// <summary>Its rarity's colour, unless there is something more important to say.</summary>
    private Color? GetRingColor(CreatureData data)
    {
        if (Mode == MapCreatureMode.ExorcismGlobalEvent)
            return null;
        if (HasCaptive)
            return new Color(1, 0, 0);
        if (Info is MapCreatureInfo info && info.FindGroupData()?.EventDataRefs.Length > 0 && UIGlobals.S is { } looks)
            return looks.eventCreatureMarkerColor;
        return GlobalSettings.S.LoadParameters(data.Rarity)?.mapPlaceColor;
    }

    /// <summary>The place at the creature's side instead of one behind it, so near that the picture's edge cuts nobody off.</summary>
    private Vector3 Beside(Vector3 behind)
    {
        const float Further = 1.15f, HalfPerson = 0.5f;
        float side = MathF.Sign(behind.X), middle = Across(0), unit = Across(side) - middle;
        float room = ((unit > 0 ? 1 : 0) - middle) / unit - HalfPerson;
        return new Vector3(side * MathF.Min(Further * MathF.Abs(behind.X), room), behind.Y, 0);

        // Of the picture's width
        float Across(float x) => MapEnvironmentController.S.MainCamera.WorldToViewport(Place.ObjectRef.ToWorldPoint(new Vector3(x, 0, 0))).X;
    }

    private void SpawnCaptive()
    {
        if (StaticData.S.Characters.GetValueOrDefault(StaticData.S.Settings.DefaultPlayerParams.RescuedCharacterDataRef) is { } character)
            GlobalSettings.S.SpawnRescuedCharacter(character, Place.AddObjectRef, 1)?.SetVisibleMagicWand(false);
    }
}
