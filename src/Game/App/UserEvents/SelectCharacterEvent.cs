using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.Profile;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>A player who is nobody yet chooses who he is, if he has a choice, and one without a name chooses that.</summary>
internal sealed class SelectCharacterEvent : IUserEventHandler
{
    /// <summary>How long a service may take to tell the player's name.</summary>
    private const float SignInSeconds = 10;

    private static bool HasCharacter => TutorialHintType.NewCharacterConfig.IsCompleted() || ClientProfile.S.Base.CharacterDataRef != null;

    private static bool HasName => TutorialHintType.ChangePlayerName.IsCompleted();

    /// <returns>False when the rules refuse it.</returns>
    public static async Task<bool> BecomeAsync(CharacterData character)
    {
        if (!await Client.S.Profile.SetNicknameAndGenderAsync(new SetNicknameAndGenderReq { CharacterDataRef = character.DataId }))
            return false;
        TutorialHintType.NewCharacterConfig.MakeCompleted();
        CharacterViewController.S?.CreateCharacter();
        return true;
    }

    /// <summary>
    /// The player's first name, which he cannot refuse. The name that his device knows him by is proposed. Then he can say where he lives: he begins in
    /// his own street, with somebody to meet before him.
    /// </summary>
    public static async Task IntroduceAsync(CancellationToken ct = default)
    {
        await NetworkOverlay.S.ShowConnectionWaitingAsync(animated: true);
        bool? isSignedIn = null;
        PlatformServicesController.SignIn(x => isSignedIn = x);
        var frame = Engine.Current.Frame;
        double end = frame.RealTime + SignInSeconds;
        while (isSignedIn == null && frame.RealTime < end && !ct.IsCancellationRequested)
            await frame.Next();
        await NetworkOverlay.S.HideConnectionWaitingAsync(animated: false);
        ct.ThrowIfCancellationRequested();
        var args = new ChangeNicknameWindow.WindowArgs { NicknameOverride = isSignedIn == true ? PlatformServicesController.GetUserName() : null };
        ClientSettings.ShouldAskForPlace.Value = true;
        await WindowManager.S.PushModalWindowAsync<ChangeNicknameWindow>(args, ct);
        await AskForPlaceAsync();
    }

    public bool CanShow(IUserEventArgs? args) => !HasCharacter || !HasName || (ClientSettings.ShouldAskForPlace.Value && MapSource.IsReal);

    public async Task ShowAsync(IUserEventArgs? args, CancellationToken ct)
    {
        CharacterData[] choice = [.. StaticData.S.Characters.Values.Where(CanBecome)];
        if (HasCharacter || (choice is [var only] && await BecomeAsync(only)))
        {
            await (HasName ? AskForPlaceAsync() : IntroduceAsync(ct));
            return;
        }

        // It is all there is to see.
        WindowManager.S.GetWindow<MainWindow>()?.EnableMapUI(false);
        await WindowManager.S.PushModalWindowAsync<CharacterWindow>(
            new CharacterWindow.WindowArgs { Mode = CharacterWindow.CharacterWindowMode.CharacterConfig }, ct);
        WindowManager.S?.GetWindow<MainWindow>()?.EnableMapUI(true);
    }

    /// <summary>Whoever closes the game instead of answering is asked again at the next start.</summary>
    private static async Task AskForPlaceAsync()
    {
        if (MapSource.IsReal)
            await LocationDialogs.SwitchReceiverOnAsync();
        ClientSettings.ShouldAskForPlace.Value = false;
        MapPlaceManager.S?.LookAtNearestCreature();
        MapPlaceManager.S?.LookAtFirstBoss();
    }

    private static bool CanBecome(CharacterData character) => character.AvailableToPlayer
        && Client.S.Profile.CheckCharacterUnlock(character.DataId, out _, out _) is CharacterUnlockStatus.AlreadyUnlocked or CharacterUnlockStatus.CanUnlock;
}
