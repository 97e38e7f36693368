using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Host;

namespace OrvikClient.Eggs;

/// <summary>The way to the nest while an egg lies in it or could be put in; marked when there is something to do.</summary>
public sealed class PetIncubatorController : MapIcon
{
    private readonly BadgeView badge;
    private readonly SceneObject ActiveIcon;
    private readonly SceneObject NonActiveIcon;

    public override Node? Waiting => badge.Owner.ActiveSelf ? ActiveIcon.Node : null;

    public void OnPetIncubatorIconClick() => WindowManager.S.PushWindowOnce<IncubatorWindow>();

    public override void UpdateView()
    {
        var profile = Client.S.Profile;
        var egg = ClientProfile.S.Base.LastIncubationEggTypeId is { } id ? StaticData.S.GetPetEggItemData(id) : null;
        IsShown = egg != null || profile.IsIncubationAvailable();
        ActiveIcon.SetActive(egg != null);
        NonActiveIcon.SetActive(egg == null);
        badge.UpdateView(egg != null && (profile.IsIncubationFinished(egg) || profile.IsIncubationSpeedUpReady(egg)));
    }
}
