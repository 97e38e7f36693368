using System.Globalization;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Profile;

/// <summary>Lets the player choose between the profile on this computer and the lobby's. He can't leave without a choice that he has confirmed.</summary>
public sealed class SelectProfileWindow : PopupWindow
{
    private readonly Text lbLocalName;
    private readonly Text lbLocalLevel;
    private readonly Text lbLocalDate;
    private readonly Text lbLocalCreatures;
    private readonly Text lbLocalGold;
    private readonly Text lbRemoteName;
    private readonly Text lbRemoteLevel;
    private readonly Text lbRemoteDate;
    private readonly Text lbRemoteCreatures;
    private readonly Text lbRemoteGold;
    private readonly Text lbProfileId;

    [NotCopied]
    private readonly OneAtATime choice = new();

    public override bool IsAnsweredByEnter => false;

    public void OnLocalClick() => Choose(ProfileSelectResult.LocalProfile);

    public void OnRemoteClick() => Choose(ProfileSelectResult.RemoteProfile);

    public override void OnCloseClick()
    {
        // The choice has to be made.
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        var args = Args<WindowArgs>() ?? new WindowArgs();
        Fill(args.LocalProfile, lbLocalName, lbLocalLevel, lbLocalDate, lbLocalCreatures, lbLocalGold);
        Fill(args.RemoteProfile, lbRemoteName, lbRemoteLevel, lbRemoteDate, lbRemoteCreatures, lbRemoteGold);
        lbProfileId.Value = $"UID: {args.ServerPlayerId}";
        AnalyticsController.TrackEvent(MetricaKeys.profileSelectWindowOpen);
    }

    private static void Fill(ProfileSelectInfo profile, Text name, Text level, Text date, Text creatures, Text gold)
    {
        name.Value = FormatUtils.Plain(profile.Nickname);
        level.Value = $"{profile.Level}";
        date.Value = profile.ChangeDateUTC.ToLocalTime().ToString("MM/dd/yyyy HH:mm", CultureInfo.InvariantCulture);
        creatures.Value = $"{profile.CollectedCreatureInstancesCount}";
        gold.Value = $"{profile.HardCurrency}";
    }

    private void Choose(ProfileSelectResult result) => choice.RunAsync(() => ConfirmAsync(result)).RunInParrallel(configureAwait: true);

    private async Task ConfirmAsync(ProfileSelectResult result)
    {
        bool isLocal = result == ProfileSelectResult.LocalProfile;
        var answer = await DialogOverlay.S.ShowModalDialogAsync(
            LocKeys.selectProfileConfirmTitle,
            isLocal ? LocKeys.selectProfileConfirmTextLocal : LocKeys.selectProfileConfirmTextRemote,
            LocKeys.selectProfileConfirmBtCancel,
            LocKeys.selectProfileConfirmBtOK);
        if (answer != DialogResultType.SecondButton)
            return;
        Args<WindowArgs>()?.Result = result;
        AnalyticsController.TrackEvent(isLocal ? MetricaKeys.profileSelectLocal : MetricaKeys.profileSelectServer);
        base.OnCloseClick();
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public ProfileSelectInfo LocalProfile { get; set; } = new();

        public ProfileSelectInfo RemoteProfile { get; set; } = new();

        public long ServerPlayerId { get; set; }

        /// <summary>What the player has confirmed; none when the window has gone without an answer.</summary>
        public ProfileSelectResult? Result { get; set; }
    }
}
