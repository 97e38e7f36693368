using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Profile;

/// <summary>Takes a name from the player and gives it to the rules, if it will do.</summary>
public sealed class ChangeNicknameController : Component
{
    private readonly TextField ifNickname;
    private readonly int nicknameCharAmountMin = 3;
    private readonly int nicknameCharAmountMax = 16;

    /// <summary>Comes back when the player leaves the field empty.</summary>
    private string currentNickname = "";

    [NotCopied]
    private readonly OneAtATime change = new();

    /// <param name="isNewCharacterConfig">The player has no name yet.</param>
    /// <param name="nicknameOverride">Proposed to him; the keyboard then waits for a press.</param>
    public void Init(bool isNewCharacterConfig, string? nicknameOverride)
    {
        currentNickname = !nicknameOverride.IsNullOrEmpty() ? nicknameOverride
            : isNewCharacterConfig ? ""
            : ClientProfile.S.Base.Nickname ?? "";
        ifNickname.MaxLength = nicknameCharAmountMax;
        ifNickname.Value = currentNickname;
        if (nicknameOverride.IsNullOrEmpty())
            ActivateInputField();
    }

    /// <returns>False when the name won't do; the player knows.</returns>
    public async Task<bool> ConfirmAsync()
    {
        bool isChanged = false;
        await change.RunAsync(async () => isChanged = await TryChangeAsync());
        return isChanged;
    }

    public void OnEndEdit(string text)
    {
        if (text.Length == 0)
            ifNickname.Value = currentNickname;
    }

    public void ActivateInputField() => Engine.Interface.Focus(ifNickname.Owner);

    private async Task<bool> TryChangeAsync()
    {
        if (BadWordsController.S is not { } filter)
            return false;
        string name = ifNickname.Value;
        bool isFine = filter.IsTextValid(name, BadWordsController.BadWordsFilteringModes.BAD_WORDS_ONLY, out _)
            && BadWordsController.IsSeen(name)
            && name.Length >= nicknameCharAmountMin && name.Length <= nicknameCharAmountMax;
        if (isFine)
            return await SetNicknameAsync(name);
        string wish = Localizer.Get(LocKeys.dlgForbiddenName, LocTag.Amount.To(nicknameCharAmountMin));
        await DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, wish, LocKeys.ui_btClose);
        ActivateInputField();
        return false;
    }

    private async Task<bool> SetNicknameAsync(string name)
    {
        string old = ClientProfile.S.Base.Nickname ?? "";
        if (!await Client.S.Profile.SetNicknameAndGenderAsync(new SetNicknameAndGenderReq { NewNickname = name }))
            return false;
        currentNickname = name;
        AnalyticsController.TrackEvent(MetricaKeys.changeNickname, new(MetricaKeys.oldNickname, old), new(MetricaKeys.newNickname, name));
        return true;
    }
}
