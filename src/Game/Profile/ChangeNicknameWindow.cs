using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Profile;

/// <summary>Asks the player what he is called. A new player can't go on without a name.</summary>
public sealed class ChangeNicknameWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly ChangeNicknameController changeNickname;
    private readonly SceneObject btCancel;
    private bool isNewCharacterConfig;

    public override BlurModeType BlurMode => BlurModeType.ForceOn;

    public bool IsEventBlocked => true;

    public void OnConfirmClick() => OnConfirmClickAsync().RunInParrallel(configureAwait: true);

    public override void OnBackButtonPressed()
    {
        if (!isNewCharacterConfig && !ClientProfile.S.Base.Nickname.IsNullOrEmpty())
            base.OnBackButtonPressed();
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        var args = Args<WindowArgs>() ?? new WindowArgs { CanCancel = true };
        isNewCharacterConfig = !args.CanCancel;
        btCancel.SetActive(args.CanCancel);
        changeNickname.Init(isNewCharacterConfig, args.NicknameOverride);
        Owner.RecursiveUpdateLayout();
        AnalyticsController.TrackEvent(MetricaKeys.changeNicknameWindowOpened, new AnalyticsParam(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level));
    }

    private async Task OnConfirmClickAsync()
    {
        if (!await changeNickname.ConfirmAsync())
            return;
        TutorialHintType.ChangePlayerName.MakeCompleted();
        OnCloseClick();
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        /// <summary>False for the first name of a new player.</summary>
        public bool CanCancel { get; set; }

        /// <summary>A name to propose in place of the present one.</summary>
        public string? NicknameOverride { get; set; }
    }
}
