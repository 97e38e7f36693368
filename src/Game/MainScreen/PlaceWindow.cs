using System.Globalization;
using System.Text.RegularExpressions;
using OrvikClient.Map;
using OrvikClient.UI.Core;
using RuvAzor.Host;

namespace OrvikClient.MainScreen;

/// <summary>Asks the player where he is, since his device doesn't know. He walks by tapping there, and comes back to it at the next start.</summary>
public sealed partial class PlaceWindow : PopupWindow, IGameEventQueueBlocker
{
    /// <summary>Degrees; the map ends there.</summary>
    private const double Northernmost = 85;

    private readonly TextField edPlace;
    private readonly Button btGo;

    public override BlurModeType BlurMode => BlurModeType.ForceOn;

    public bool IsEventBlocked => true;

    /// <summary>The first place in a text: degrees as maps show them, alone or in the address of a map's page.</summary>
    public static Coordinates? Find(string text)
    {
        var found = Degrees().Match(text);
        double latitude = Number(1), longitude = Number(2);
        return found.Success && Math.Abs(latitude) < Northernmost && Math.Abs(longitude) <= 180 ? new Coordinates(latitude, longitude) : null;

        double Number(int group) => found.Success ? double.Parse(found.Groups[group].ValueSpan, CultureInfo.InvariantCulture) : 0;
    }

    public void OnPlaceChange(string text) => btGo.Interactable = Find(text) != null;

    public void OnGoClick()
    {
        if (Find(edPlace.Value) is not { } place)
            return;
        MapLocationController.S.IsGPSLocationMode = false;
        MapLocationController.BringTo(place);
        OnCloseClick();
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        edPlace.Value = "";
        OnPlaceChange("");
        Engine.Interface.Focus(edPlace.Owner);
    }

    [GeneratedRegex(@"(-?\d{1,2}\.\d+)(?:[\s,;/~]+|%\w\w|&\w+=)(-?\d{1,3}\.\d+)")]
    private static partial Regex Degrees();
}
