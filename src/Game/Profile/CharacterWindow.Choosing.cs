using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.Platform;
using RuvAzor.Data;

namespace OrvikClient.Profile;

/// <content>The player becomes somebody else.</content>
public sealed partial class CharacterWindow
{
    private bool isWaiting;

    private static CharacterData? Previewed
    {
        get
        {
            var character = CharacterPreviewArea.S?.GetCurrentCharacterData();
            if (character == null)
                Log.LogError("Character data in window is null");
            return character;
        }
    }

    /// <summary>The player becomes whom he looks at. Who does so for the first time is asked for his name, and then he is off.</summary>
    public async Task ConfirmAsync()
    {
        if (Previewed is not { } character)
            return;
        bool isFirst = isNewCharacterConfig, isNamed = TutorialHintType.ChangePlayerName.IsCompleted();
        isWaiting = true;
        try
        {
            if (!await SelectCharacterEvent.BecomeAsync(character))
                return;
            RenewProfile();
            if (!isNamed)
                await SelectCharacterEvent.IntroduceAsync();
            AnalyticsController.TrackEvent(
                TutorialManager.TutorialActive ? MetricaKeys.characterChosenFromTutor : MetricaKeys.characterChosenInGame,
                new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level),
                new(MetricaKeys.characterDataRef, character.DataId));
        }
        finally
        {
            isWaiting = false;
        }

        if (!isNamed)
        {
            OnCloseClick();
        }
        else if (isFirst && OpenedWith.Mode == CharacterWindowMode.PlayerProfile)
        {
            SetWindowMode(CharacterWindowMode.PlayerProfile);
        }
    }

    /// <summary>Pays for whom the player looks at, and becomes him.</summary>
    public async Task UnlockCharacter()
    {
        if (Previewed is not { } character)
            return;
        isWaiting = true;
        try
        {
            if (!await Client.S.Profile.UnlockCharacterAsync(character.DataId))
                return;
            RenewProfile();
            AnalyticsController.TrackEvent(
                MetricaKeys.characterUnlocked, new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level), new(MetricaKeys.characterDataRef, character.DataId));
            await ConfirmAsync();
        }
        finally
        {
            isWaiting = false;
        }
    }

    private void RenewProfile()
    {
        if (OpenedWith.Mode == CharacterWindowMode.PlayerProfile)
            OpenedWith.Profile = Client.S.Profile.GetProfileInfo();
    }
}
