using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Eggs;

/// <summary>A pet hatches. The player looks at it from all sides and takes it along; there is no other way out.</summary>
public sealed class PetBornPreviewWindow : Popup3DWindow
{
    private const float FadeSeconds = 0.3f;

    private readonly Control activateButton;

    /// <summary>So long the player only watches.</summary>
    private readonly float timeToEnableactivateButton = 10;

    public override Camera? Camera3d => PetPreviewArea.S?.MainCamera;

    public override void OnCloseClick()
    {
    }

    public void OnActivatePetClick()
    {
        PetPreviewArea.S?.Hide();
        ClosePopupWindow();
        NeededArgs<WindowArgs>().CallBack?.Invoke();
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        activateButton.Owner.SetActive(false);
        if (Args<WindowArgs>() is { } args)
            LetHatchAsync(args).RunInParrallel(configureAwait: true);
        else
            ClosePopupWindow();
    }

    /// <summary>Whatever happens, the player gets out again.</summary>
    private async Task LetHatchAsync(WindowArgs args)
    {
        try
        {
            await HatchAsync(args);
        }
        finally
        {
            activateButton.Owner.SetActive(true);
        }

        await Tween.Run(activateButton, FadeSeconds, x => activateButton.Alpha = x);
    }

    /// <summary>The pet is at the player's side at once, so that he has it even if he leaves the game while it hatches.</summary>
    private async Task HatchAsync(WindowArgs args)
    {
        if (!Client.S.Profile.IsIncubationFinished(args.EggData) || !await Client.S.Profile.GetIncubatedPetAsync())
        {
            ClosePopupWindow();
            await DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, LocKeys.dlgBuyFailedError, LocKeys.ui_btClose);
            return;
        }

        await Client.S.Profile.ActivatePet(args.PetData.DataId);
        PetPreviewArea.S.ShowBorn(args.EggData, args.PetData);
        await Frame.Delay(timeToEnableactivateButton);
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public required PetEggItemData EggData { get; init; }

        public required PetData PetData { get; init; }

        /// <summary>The player has taken the pet.</summary>
        public Action? CallBack { get; init; }
    }
}
