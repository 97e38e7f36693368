using System.Globalization;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.UI.Core;

/// <summary>A short film about one of the game's creatures, over everything else. It ends by itself, or earlier when the player wants.</summary>
public sealed class FilmOverlay : UIOverlay<FilmOverlay>, IGameEventQueueBlocker
{
    private readonly RawImage picture;
    private readonly FilmStage stagePrefab;
    private readonly UIRarityHeader header;
    private readonly RarityText lbRarity;
    private readonly Text lbDesc;
    private readonly Ring ring;
    private readonly Text lbSeconds;

    private readonly float duration = 10;

    /// <summary>Seconds left.</summary>
    private float left;

    private FilmStage? stage;

    [NotCopied]
    private TaskCompletionSource<bool>? ended;

    public bool IsEventBlocked => ended != null;

    /// <summary>Ends with whether the player has seen it whole. A second film beside a first one is none.</summary>
    public Task<bool> PlayAsync()
    {
        if (ended != null)
            return Task.FromResult(false);
        var playing = ended = new TaskCompletionSource<bool>();
        var species = ChooseSpecies();
        left = duration;
        header.SetView(species.Rarity);
        header.SetText(species.LocName);
        lbRarity.Rarity = species.Rarity;
        lbDesc.Value = species.LocDescription;
        stage = stagePrefab.Instantiate();
        stage.Show(species);
        ShowTime();
        return playing.Task;
    }

    public void OnCloseClick() => End(false);

    public override void OnShow(ShowOverlayArgs? args)
    {
    }

    public override void OnHide(HideOverlayArgs? args) => Clear();

    public override void Clear() => End(false);

    public override UiProcessState OnBackButtonPressed()
    {
        End(false);
        return UiProcessState.Handled;
    }

    protected override void OnUpdate()
    {
        if (ended == null)
            return;
        left -= Frame.UnscaledDelta;
        ShowTime();
        if (left <= 0)
            End(true);
    }

    /// <summary>One that the player has still to catch, while there is any.</summary>
    private static CreatureData ChooseSpecies()
    {
        var known = StaticData.S.Creatures.Values.Where(x => x.AvailableToPlayer && GlobalSettings.S.LoadParameters(x) != null).ToArray();
        var missing = Array.FindAll(known, x => !ClientProfile.S.Collection.Creatures.Any(own => own.DataRef == x.DataId && own.CollectionState == CreatureCollectionState.Collected));
        return (missing.Length > 0 ? missing : known).RandomItem(Engine.Luck)!;
    }

    private void ShowTime()
    {
        picture.Texture = stage?.Picture;
        ring.Value = Math.Clamp(left / duration, 0, 1);
        lbSeconds.Value = MathF.Ceiling(MathF.Max(0, left)).ToString(CultureInfo.InvariantCulture);
    }

    private void End(bool wasSeen)
    {
        if (ended is not { } playing)
            return;
        ended = null;
        picture.Texture = null;
        stage.OrNone()?.Owner.Destroy();
        stage = null;
        WindowManager.S?.HideOverlay<FilmOverlay>();
        playing.SetResult(wasSeen);
    }
}
