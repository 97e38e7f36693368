using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Collection;

/// <summary>One creature of a battle's team; its leader is larger. A click opens its card.</summary>
public sealed class BattleTeamCreatureView : Component, IPointerTarget
{
    private const float LeaderScalePercent = 10;

    private readonly SceneObject? pGlow;
    private readonly CreatureFrameView creatureFrameView;
    private readonly Text lbCreatureLevel;
    private readonly SceneObject levelView;
    private readonly SceneObject? pTypeIconAndPower;
    private readonly Image? typeIcon;
    private readonly SceneObject? unvailableIcon;
    private readonly Text? lbPower;
    private readonly StarsView pStars;

    [NotCopied]
    private BattleCreatureDesc? creature;

    /// <param name="creature">None for an empty place.</param>
    /// <param name="canUpgrade">Nothing is upgraded here yet.</param>
    /// <param name="processCreaturesUnavailableForGladiatorArena">Marks those that the gladiators have beaten.</param>
    public void Init(BattleCreatureDesc? creature, bool canUpgrade, bool processCreaturesUnavailableForGladiatorArena)
    {
        this.creature = creature;
        var species = creature == null ? null : StaticData.S.Creatures.GetValueOrDefault(creature.DataRef);
        bool isFilled = creature != null && species != null;
        creatureFrameView.SetCreature(
            species?.Rarity ?? CreatureRarityType.Common,
            species == null ? null : GlobalSettings.S.LoadParameters(species)?.View.avatarImage,
            isFilled ? CreatureCollectionState.Collected : CreatureCollectionState.NotCollected,
            useGrayFilter: false);
        levelView.SetActive(isFilled);
        pTypeIconAndPower?.SetActive(isFilled);
        unvailableIcon?.SetActive(isFilled && processCreaturesUnavailableForGladiatorArena && creature!.WasKilled);
        pStars.Owner.SetActive(isFilled);
        pStars.Show(isFilled ? creature!.Stars : 0);
        Node.SetLocalScale(isFilled && creature!.IsLeader ? 1 + LeaderScalePercent / 100 : 1);
        SetGlowVisible(false);
        if (!isFilled)
            return;
        lbCreatureLevel.Value = $"{creature!.Level}";
        typeIcon?.Src = UIGlobals.S.GetCreatureTypeInfo(species!.CreatureType).icon;
        lbPower?.Value = $"{species!.GetBattlePower(creature.Level, creature.Stars, creature.AbilityLevel ?? [])}";
    }

    public void SetGlowVisible(bool v) => pGlow?.SetActive(v);

    public void OnClick()
    {
        if (creature != null)
            WindowManager.S.PushWindowOnce<CreatureInfoPopupWindow>(new CreatureInfoPopupWindow.WindowArgs { Model = new BattleCreatureInfoModel(creature) });
    }

    public bool Wants(PointerEventKind kind) => kind is PointerEventKind.Down or PointerEventKind.Up or PointerEventKind.Exit or PointerEventKind.Click;

    public void OnPointer(PointerEventKind kind, PointerData data)
    {
        if (kind == PointerEventKind.Click)
            OnClick();
        else
            SetGlowVisible(kind == PointerEventKind.Down);
    }
}
