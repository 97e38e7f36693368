using System.Globalization;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.Profile;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>What the player sees of the connection to the lobby, and what he is asked.</summary>
public sealed class ConnectionMonitor : Singleton<ConnectionMonitor>, ILobbyRequestObserver
{
    private static readonly LogCat Logger = new("Connection");

    public bool UserAlreadySelectedProfile => ClientSettings.ProfileSelectWindowShown.Value;

    private static NetworkOverlay Network => WindowManager.S.ShowOverlay<NetworkOverlay>()!;

    public async Task<ProfileSelectResult> SelectProfileAsync(ProfileSelectInfo localProfile, ProfileSelectInfo remoteProfile, long serverPlayerId)
    {
        if (UserAlreadySelectedProfile)
            return ProfileSelectResult.LocalProfile;
        var args = new SelectProfileWindow.WindowArgs { LocalProfile = localProfile, RemoteProfile = remoteProfile, ServerPlayerId = serverPlayerId };
        bool wasCovered = LoadingOverlay.S.IsFullScreenVisible;
        try
        {
            EntryPoint.S?.SetUIVisible(false);
            if (wasCovered)
                LoadingOverlay.S.Owner.SetActive(false);
            await WindowManager.S.PushModalWindowAsync<SelectProfileWindow>(args);
        }
        finally
        {
            if (wasCovered)
                LoadingOverlay.S.Owner.SetActive(true);
            EntryPoint.S?.SetUIVisible(true);
        }

        // Neither gives way then. He plays without the lobby and is asked at the next start.
        var chosen = args.Result ?? throw new NetworkErrorException(NetworkResult.NetTransportError, "The player could not be asked for his profile");
        ClientSettings.ProfileSelectWindowShown.Value = true;
        return chosen;
    }

    /// <summary>Ends when the player wants to try again.</summary>
    public async Task ProcessMaintenanceModeAsync()
    {
        if (WindowManager.S.IsOverlayVisible<NetworkOverlay>())
            await Network.HideConnectionWaitingAsync(animated: true);
        await ShowErrorDialogAsync(
            LocKeys.serverMaintenanceModeTitle, LocKeys.serverMaintenanceMode, LocKeys.btConnectionTryAgain, 0, NetworkResult.MaintenanceMode);
        await Network.ShowConnectionWaitingAsync(animated: true);
    }

    public Task CancelInputBlockAsync() => Network.HideConnectionWaitingAsync(animated: true);

    public Task BeforeRequestAsync(OperationType operationType)
    {
        if (!LoadingOverlay.S.IsFullScreenVisible)
        {
            if (operationType == OperationType.BlockInputLoading)
                return Network.ShowConnectionWaitingAsync(animated: true);
            if (operationType == OperationType.BlockInputSilently)
                Network.ShowInputBlocker();
        }

        return Task.CompletedTask;
    }

    public Task AfterRequestAsync(OperationType operationType)
    {
        if (!LoadingOverlay.S.IsFullScreenVisible)
        {
            if (operationType == OperationType.BlockInputLoading)
                return Network.HideConnectionWaitingAsync(animated: true);
            if (operationType == OperationType.BlockInputSilently)
                Network.HideInputBlocker();
        }

        return Task.CompletedTask;
    }

    /// <summary>Where going on makes no sense, the player reads why, and the game ends.</summary>
    public async Task ProcessFatalErrorAsync(NetworkResult result, int? networkCode = null)
    {
        if (WindowManager.S == null)
            return;
        int code = networkCode ?? (int)result;
        switch (result)
        {
            case NetworkResult.AnotherSessionConnected:
                await TellOfAnotherSessionAsync(code);
                break;
            case NetworkResult.UserBanned:
                await ShowErrorDialogAsync(LocKeys.userBannedTitle, LocKeys.userBannedForever, LocKeys.ui_btClose, code, result);
                break;
            case NetworkResult.NeedUpdateClient:
                string version = GlobalVersionController.CurrentVersion?.ToString() ?? "";
                await ShowErrorDialogAsync(LocKeys.clientUpdateTitle, Localizer.Get(LocKeys.serverMustUpdateClient, LocTag.Version.To(version)), LocKeys.ui_btUpdate);
                NativePlugin.OpenNativeStorePage();
                break;
            default:
                return;
        }

        GameManager.Quit();
    }

    /// <summary>The player has joined from another computer. Whoever begins here at the same time goes on without the lobby.</summary>
    public Task TellOfAnotherSessionAsync(int code = (int)NetworkResult.AnotherSessionConnected) => ShowErrorDialogAsync(
        LocKeys.serverConnectionLostTitle, LocKeys.serverConnectionAnother, LocKeys.ui_btOk, code, NetworkResult.AnotherSessionConnected);

    private static Task ShowErrorDialogAsync(LocKey title, LocKey text, LocKey buttonText, int exCode, NetworkResult reason) =>
        ShowErrorDialogAsync(title, Localizer.Get(text, LocTag.ErrorCode.To(string.Create(CultureInfo.InvariantCulture, $"[{exCode}] {reason}"))), buttonText);

    private static async Task ShowErrorDialogAsync(LocKey title, string message, LocKey buttonText)
    {
        // One after the other: nobody is sent away without having read why.
        while (NetworkOverlay.S.IsDialogVisible)
            await Frame.Next();
        Logger.LogWarning($"ShowErrorDialogAsync {title} {message}");
        TutorialOverlay.S.Clear();
        DialogOverlay.S.Clear();
        await Network.ShowModalDialogAsync(title, message, buttonText);
    }
}
