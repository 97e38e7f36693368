using System.Globalization;
using System.Text;
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <content>Where the player begins, and how he walks by hand.</content>
public sealed partial class MapLocationController
{
    /// <summary>Metres from the scene's zero point beyond which numbers get coarse.</summary>
    private const float LargestScene = 5000;

    /// <summary>Degrees: the map ends there, and a pole has no place in the scene at all.</summary>
    private const double Northernmost = 85;

    private List<Coordinates>? gpsPositionVariants;
    private int lastSelectedRandomGPSPositionIndex = -1;
    private LocLanguage? lastSelectedRandomGPSPositionLanguage;

    private static bool IsPositionChangeDue =>
        ClientSettings.NextPositionUpdateTimeTicks.Value is > 0 and var due && GameplayTime.UtcTicks >= due;

    /// <summary>Brings the player anywhere on Earth, as soon as he is known. For scripts and the command line.</summary>
    public static void BringTo(Coordinates place)
    {
        place = place with { latitude = Math.Clamp(place.latitude, -Northernmost, Northernmost) };
        BringAsync().RunInParrallel(configureAwait: true);

        async Task BringAsync()
        {
            // Places are kept with the player; what an earlier one has left is forgotten first.
            while (ClientProfile.S is not { IsLoggedIn: true } player || ClientSettings.PlayerId.Value != player.PlayerId)
                await Frame.Next();
            ClientSettings.LastKnownPosition.Value = ClientSettings.LastKnownInitialPosition.Value = place;
            ScheduleNextPositionChange();
            Map3D.S?.Map.Clear();
            S?.UpdateLocation(place, MovementType.Instant, isActualPosition: true);
        }
    }

    /// <summary>Takes the player back to where he began; false when that is not known.</summary>
    public bool SetInitialPosition()
    {
        if (LastKnownInitialPosition is not { } start)
            return false;
        ProcessInitialPositionChange(start);
        ActualPosition = start;
        RestartMoving();
        return true;
    }

    /// <summary>Takes the player to a place of the game's own.</summary>
    public void SetRandomPosition()
    {
        var place = GetRandomDefaultGPSPosition();
        ProcessInitialPositionChange(place);
        LastKnownInitialPosition = place;
        RestartMoving();
    }

    public void SetRandomGPSPositionAsInitial()
    {
        var place = GetRandomDefaultGPSPosition();
        locationManager.DebugForceNewInitialGPSPosition(place);
        LastKnownInitialPosition = place;
    }

    /// <summary>The player is somewhere else from now on.</summary>
    public void ProcessInitialPositionChange(Coordinates currentLocation)
    {
        Log.Log($"Changing initial position to {currentLocation}");
        locationManager.SetLocation(currentLocation);
        UpdateLocation(currentLocation, MovementType.Instant, true);
        ScheduleNextPositionChange();
    }

    /// <summary>One of the places that the game has for the player's language, and another one than last time.</summary>
    public Coordinates GetRandomDefaultGPSPosition()
    {
        var language = GameManager.S?.Language ?? LocLanguage.EN;
        if (gpsPositionVariants == null || lastSelectedRandomGPSPositionLanguage != language)
        {
            gpsPositionVariants = [.. (StaticData.S.GetDefaultGPSPositionVariants(language) ?? []).Select(x => new Coordinates(x.Latitude, x.Longitude))];
            (lastSelectedRandomGPSPositionIndex, lastSelectedRandomGPSPositionLanguage) = (-1, language);
        }

        if (gpsPositionVariants.Count == 0)
        {
            Log.LogError($"There is no place to begin at for {language}");
            return LocationEnums.GetCoordinates(DemoLocation.Berlin)!;
        }

        if (lastSelectedRandomGPSPositionIndex < 0 && CurrentLocation is { } here)
            lastSelectedRandomGPSPositionIndex = gpsPositionVariants.FindIndex(x => (x.latitude, x.longitude) == (here.latitude, here.longitude));
        int[] others = [.. Enumerable.Range(0, gpsPositionVariants.Count).Where(x => x != lastSelectedRandomGPSPositionIndex)];
        if (others.Length > 0)
            lastSelectedRandomGPSPositionIndex = others[Engine.Luck.Next(others.Length)];
        return gpsPositionVariants[lastSelectedRandomGPSPositionIndex];
    }

    /// <summary>The player taps on the ground to go there.</summary>
    public ManualPositionResult SetManualPosition(Vector3 pos, bool fastMovement)
    {
        if (GameManager.S?.IsVIPModeActive() != true && ClientProfile.S.GetResource(ResourceType.StoneEnergy) == 0)
            return ManualPositionResult.NoEnergy;
        var ground = pos with { Y = 0 };
        float distance = Vector3.Distance(ground, CharacterViewController.S?.CurrentPosition ?? Vector3.Zero);
        if (distance < minMovementDistance)
            return ManualPositionResult.ToClose;
        if (distance > StaticData.S.Settings.MaxVisibleDistance)
            return ManualPositionResult.ToFar;
        UpdateLocation(Coordinates.convertVectorToCoordinates(ground), fastMovement ? MovementType.Fast : MovementType.Normal, false);
        return ManualPositionResult.Proper;
    }

    /// <summary>The player stands there, and nobody has to be told.</summary>
    public void ForcePosition(Vector3 pos) => CurrentLocation = Coordinates.convertVectorToCoordinates(pos);

    public void ReportDebugInfo(StringBuilder s)
    {
        s.AppendLine(FormattableString.Invariant($"NativePlugin={NativePlugin.GetStatus()} accuracy={locationManager.LastAccuracy:0.00}m"));
        s.AppendLine(CultureInfo.InvariantCulture, $"Mode={Mode} GPS status={GPSStatus} pos={CurrentLocation} origin={Coordinates.getWorldOrigin()}");
    }

    public void DebugMoveMeters(float dx, float dy) => locationManager.DebugMoveMeters(dx, dy);

    private static void ScheduleNextPositionChange() => ClientSettings.NextPositionUpdateTimeTicks.Value =
        GameplayTime.UtcNow.AddHours(StaticData.S.Settings.GeoPositionSwitchPeriodHours).Ticks;

    /// <summary>After a leap the player stands, and may go on from there.</summary>
    private static void RestartMoving()
    {
        if (CharacterViewController.S is not { } avatar)
            return;
        avatar.DisableMoving(resetPosition: false);
        avatar.EnableMoving();
    }

    private Coordinates ChooseStart()
    {
        bool isAllowed = GetGPSPermissionsStatus() == PermissionResultType.PERMISSION_GRANTED;
        if ((isAllowed || !IsPositionChangeDue) && ClientSettings.LastKnownPosition.Value is { } known)
        {
            LastKnownInitialPosition ??= known;
            return known;
        }

        var place = GetRandomDefaultGPSPosition();
        LastKnownInitialPosition = place;
        return place;
    }

    /// <summary>
    /// Far from the scene's zero point, that point moves near to the player, by whole quads of the rules' map. True when it did: everything in
    /// the scene lies elsewhere now.
    /// </summary>
    private bool UpdateLibraryOrigin(Coordinates worldOrigin)
    {
        var old = Coordinates.getWorldOrigin();
        float distance = worldOrigin.DistanceFromPoint(old);
        if (distance <= LargestScene)
            return false;
        Log.Log($"UpdateLibraryOrigin {old}->{worldOrigin} distance={distance}m");
        GeoTypesExtensions.LocalSpaceOffset = GeoTypesExtensions.Projection.ToPlane(MapQuad.CentreAt(worldOrigin.ToServer()));
        return true;
    }
}
