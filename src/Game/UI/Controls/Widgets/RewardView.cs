using OrvikClient.Collection;
using OrvikClient.Data;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.UI.Controls;

/// <summary>One reward with its amount; a click tells what it is.</summary>
public sealed class RewardView : Component
{
    private readonly Image icon;
    private readonly Text lbCount;
    private readonly CreatureFrameView? creatureFrameView;

    [NotCopied]
    public RewardInfo? Info { get; private set; }

    private CreatureData? Species => Info is { } info && info.Type == RewardType.Creature ? StaticData.S.Creatures.GetValueOrDefault(info.DataRef) : null;

    public void Init(RewardInfo info)
    {
        Info = info;
        lbCount.Value = $"x{info.Amount}";
        bool isCreature = info.Type == RewardType.Creature, isFramed = Species != null && creatureFrameView != null;
        string? picture = !isCreature ? UIGlobals.S.GetDefaultIcon(info.Type) : Species is { } species ? GlobalSettings.S.LoadParameters(species)?.View.avatarImage : null;
        icon.Owner.SetActive(!isFramed);
        creatureFrameView?.Owner.SetActive(isFramed);
        if (isFramed && Species is { } framed)
            creatureFrameView!.SetCreature(framed.Rarity, picture, CreatureCollectionState.Collected, useGrayFilter: false);
        icon.Src = picture;
    }

    public void OnClick()
    {
        if (Species is { } species)
            UIGlobals.S.ShowCreatureWindow(species);
        else if (Info?.Type.TryToResourceType(out var type) == true && GlobalSettings.S.LoadParameters(type) is { } parameters)
            ShowResourceAsync(parameters).RunInParrallel(configureAwait: true);
    }

    private static Task<DialogResultType> ShowResourceAsync(ResourceParameters shown) => shown.defaultIcon is { } picture
        ? DialogOverlay.S.ShowModalDialogAsync(new DialogIcon(picture), shown.LocName, shown.LocDesc, LocKeys.ui_btClose)
        : DialogOverlay.S.ShowModalDialogAsync(shown.LocName, shown.LocDesc, LocKeys.ui_btClose);
}
