/*
 * Leads the player through placing a creature, editing it, taking the picture and looking at the
 * result. ChangeState sets currentState together with the panels and the placer, so the steps go
 * through it. OnUpdate waits for the touch that places the creature on the PhotoStage, and
 * OnCapturePhotoClick starts a capture whose callback goes on to the result or back to editing.
 * The file belongs to the window until it is shared: OnBeforeHide deletes it otherwise.
 */
using System.Globalization;
using LibCore.Running;
using OrvikClient.Collection;
using OrvikClient.Helpers;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Photo;

/// <summary>The player puts one of his creatures into the town around him and takes a picture of it.</summary>
public sealed class CreatureArWindow : Popup3DWindow, IGameEventQueueBlocker
{
    private readonly SceneObject pasteCreaturePanel;
    private readonly SceneObject editCreaturePanel;
    private readonly SceneObject capturedPhotoPanel;
    private readonly SceneObject bottomPanel;
    private readonly NativeScreenshotShare nativeScreenshotShare;
    private readonly Image capturedImage;
    private readonly RectNode ignoreClickPlane;
    private readonly Text scaleText;

    /// <summary>Now and then the creature performs by itself.</summary>
    [NotCopied]
    private readonly CheckTime checkTime = new(1);

    /// <summary>None while there is no picture.</summary>
    private string screenShotName = "";

    /// <summary>
    /// Set as soon as sharing is asked for, without waiting for its outcome, since the file then
    /// has to outlast the window.
    /// </summary>
    private bool isShared;
    private CreatureArState currentState;

    public enum CreatureArState
    {
        PasteCreature = 1,
        Edit = 3,
        PhotoCapture = 4,
        PhotoCaptured = 5,
    }

    public bool IsEventBlocked => true;

    /// <summary>
    /// Null when the window was opened without arguments. OnAfterShow closes it in that case, which
    /// is why the later steps can rely on a value.
    /// </summary>
    private CreatureData? Species => Args<WindowArgs>()?.Creature.Data;

    private PhotoStage Stage => GetBackground<PhotoStage>()!;

    public void OnCapturePhotoClick()
    {
        ChangeState(CreatureArState.PhotoCapture);
        // Milliseconds keep two pictures of one creature apart, and the invariant culture keeps
        // the calendar of the time stamp the same in every locale. The local copy is what the
        // callback compares with the field.
        string name = screenShotName = string.Create(CultureInfo.InvariantCulture, $"{Species!.LocName}_{MainThread.Current.Time.GetLocalNow():yyyy_MM_dd_HH_mm_ss_fff}.png");
        nativeScreenshotShare.CaptureScreenShot(Stage.Eyes, name, photo =>
        {
            // The callback can come after OnBeforeHide has reset the field or another capture has
            // replaced it. Nobody else would then delete this file.
            if (screenShotName != name)
            {
                // The player has left meanwhile.
                nativeScreenshotShare.DeleteScreenshot(name);
                return;
            }

            if (photo == null)
            {
                // The creature still stands on the stage, so the player can try again at once.
                ChangeState(CreatureArState.Edit);
                Tell(LocKeys.attentionTitle, Localizer.Get(LocKeys.ar_notSaved));
                return;
            }

            capturedImage.Sprite = photo;
            ChangeState(CreatureArState.PhotoCaptured);
        });
    }

    /// <summary>The player hears that it is saved only when it is.</summary>
    public void OnSaveToGalleryClick()
    {
        if (nativeScreenshotShare.RegisterScreenshotInGallery(screenShotName) is { } folder)
            Tell(LocKeys.ar_galleryTitle, Localizer.Get(LocKeys.ar_screenshotRegisteredInGallery, LocTag.CreatureName.To(Species!.LocName), LocTag.Address.To(folder)));
        else
            Tell(LocKeys.attentionTitle, Localizer.Get(LocKeys.ar_notSaved));
    }

    public void OnPublicateClick()
    {
        isShared = true;
        nativeScreenshotShare.ShareScreenshot(screenShotName, Localizer.Get(LocKeys.ar_screenshotTitleText), Localizer.Get(LocKeys.ar_screenshotBodyText), callback: null);
    }

    public void OnDeleteCreatureClick()
    {
        Stage.Remove();
        ChangeState(CreatureArState.PasteCreature);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        // Subscribed once for the window's life; in OnAfterShow each new showing would add the
        // handlers again.
        Stage.Placer.OnClick += Stage.Perform;
        // A scale of 1.254 is shown as 125%.
        Stage.Placer.OnScaleChanged += scale => scaleText.Value = $"{MathF.Round(scale * 100)}%";
    }

    protected override void OnAfterShow()
    {
        // Checked before the preview is hidden and AR is set up, so a window without a creature
        // leaves both alone.
        if (Species == null)
        {
            ClosePopupWindow();
            return;
        }

        CreaturePreviewArea.S?.Hide();
        base.OnAfterShow();
        ARManager.SetPlaneModeAsync().RunInParrallel(configureAwait: true);
        ChangeState(CreatureArState.PasteCreature);
    }

    protected override void OnUpdate(float dt)
    {
        if (currentState == CreatureArState.PasteCreature)
        {
            foreach (var touch in Engine.Input.Touches)
            {
                // Only the beginning of a touch counts, so a finger that was already down places
                // nothing.
                if (touch.Phase != TouchPhase.Began || IsOnPanel(touch.Position))
                    continue;
                Stage.Put(Species!, touch.Position, ignoreClickPlane);
                ChangeState(CreatureArState.Edit);
                // The state has changed, so a second finger put down in the same frame must not
                // place the creature again.
                return;
            }
        }
        else if (currentState == CreatureArState.Edit && checkTime.IsTimeReach())
        {
            // A new random wait is drawn each time, so the performances do not come at an even
            // pace.
            checkTime.ReInit(Engine.Luck.Next(2, 5));
            Stage.Perform();
        }
    }

    protected override void OnBeforeHide()
    {
        base.OnBeforeHide();
        ARManager.SwitchOffAsync().RunInParrallel(configureAwait: true);
        // Has to come before the reset below, which forgets the name.
        if (screenShotName.Length > 0 && !isShared)
            nativeScreenshotShare.DeleteScreenshot(screenShotName);
        (screenShotName, isShared) = ("", false);
        // Mirrors OnAfterShow, which hides the preview only when there is a species.
        if (Species is { } species)
            CreaturePreviewArea.S?.Show(species);
    }

    private static void Tell(LocKey title, string message) =>
        DialogOverlay.S.ShowModalDialogAsync(title, message, LocKeys.ui_btClose).RunInParrallel(configureAwait: true);

    /// <summary>
    /// Only the height counts: with the panel's upper edge at 300, a touch at 250 is on it at any
    /// X, and one at 300 is not. Without a canvas the answer is false.
    /// </summary>
    private bool IsOnPanel(Vector2 pixels) => Owner.GetCanvas() is { } canvas && canvas.FromPixels(pixels).Y < ignoreClickPlane.GetWorldRect().Max.Y;

    private void ChangeState(CreatureArState state)
    {
        currentState = state;
        pasteCreaturePanel.SetActive(state == CreatureArState.PasteCreature);
        editCreaturePanel.SetActive(state == CreatureArState.Edit);
        capturedPhotoPanel.SetActive(state == CreatureArState.PhotoCaptured);
        bottomPanel.SetActive(state != CreatureArState.PhotoCapture);
        // Outside Edit the placer is off, so the creature cannot be moved or scaled through it
        // during the capture.
        Stage.Placer.SetEnabled(state == CreatureArState.Edit);
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public required ICreatureInfoModel Creature { get; init; }
    }
}
