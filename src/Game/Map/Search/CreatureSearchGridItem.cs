using OrvikClient.Collection;
using OrvikClient.Data;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>A creature nearby that can be looked for, or nobody.</summary>
public sealed class CreatureSearchGridItem : Component
{
    private readonly CreatureFrameView creatureFrameView;
    private readonly SceneObject nobody;
    private readonly Text lbDistance;
    private readonly SceneObject selection;
    private readonly SceneObject mark;

    public event Action<CreatureSearchGridItem>? OnItemClick;

    public CreatureForSearch? Creature { get; private set; }

    public void Init(CreatureForSearch? creature)
    {
        Creature = creature;
        creatureFrameView.Owner.SetActive(creature != null);
        nobody.SetActive(creature == null);
        lbDistance.Owner.SetActive(creature != null);
        ToggleSelection(false);
        ToggleMarker(false);
        if (creature?.Data is not { } species)
            return;
        creatureFrameView.SetCreature(species.Rarity, GlobalSettings.S.LoadParameters(species)?.View.avatarImage, CreatureCollectionState.Collected, useGrayFilter: false);
        lbDistance.Value = $"{creature.Distance}\u00a0{Localizer.Get(LocKeys.metersShort)}";
    }

    public void ToggleSelection(bool v) => selection.SetActive(v);

    /// <summary>The player is looking for it already.</summary>
    public void ToggleMarker(bool v) => mark.SetActive(v);

    public void OnClick()
    {
        if (Creature != null)
            OnItemClick?.Invoke(this);
    }
}
