using OrvikClient.Map;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MainScreen;

/// <summary>Asks the player where he is, since his device doesn't know. He walks by tapping there, and comes back to it at the next start.</summary>
public sealed class PlaceWindow : PopupWindow, IGameEventQueueBlocker
{
    /// <summary>Whoever types degrees himself isn't told at the first letter that they lead nowhere.</summary>
    private const int ShortestAddress = 20;

    private readonly Text lbInfo;
    private readonly TextField edPlace;
    private readonly Button btGo;

    public override BlurModeType BlurMode => BlurModeType.ForceOn;

    public bool IsEventBlocked => true;

    public void OnPlaceChange(string text)
    {
        btGo.Interactable = PlaceText.Find(text) != null;
        lbInfo.Value = Localizer.Get(
            btGo.Interactable ? LocKeys.placeInfo
            : PlaceText.IsName(text) ? LocKeys.placeName
            : text.Length < ShortestAddress ? LocKeys.placeInfo : LocKeys.placeNotFound);
    }

    public void OnGoClick()
    {
        if (PlaceText.Find(edPlace.Value) is not { } place)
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
}
