using OrvikClient.Collection;
using OrvikClient.Data;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Gallery;

/// <summary>Brings shared controls into the states that only the game gives them.</summary>
public sealed class WidgetShow : Component
{
    protected override void OnStart()
    {
        Tell<Button>("hovered", x => x.OnPointer(PointerEventKind.Enter, new PointerData(PointerData.Mouse)));
        Tell<Button>("pressed", x => x.OnPointer(PointerEventKind.Down, new PointerData(PointerData.Mouse)));
        Tell<UIButtonTab>("tabOn", x => x.Highlight(true));
        Tell<UIButtonTab>("tabGone", x => x.Disable());
        Tell<UIButtonTab>("navOn", x => x.Highlight(true));
        Tell<UIHeader>("headerPlain", x => x.SetView(UIHeader.HeaderViewType.Simple, withElements: true));
        Tell<UIHeader>("headerLuxury", x => x.SetView(UIHeader.HeaderViewType.Luxury, withElements: true));
        Tell<UIHeader>("headerColored", x => x.SetBgColor(new Color(0.1f, 0.62f, 0.66f)));
        foreach (var rarity in Enum.GetValues<CreatureRarityType>())
        {
            Tell<UIRarityHeader>($"rarity{(int)rarity}", x => x.SetView(rarity));
            Tell<CreatureFrameView>($"frame{(int)rarity}", x => x.SetCreature(rarity, "Icons/Creatures/Solquill", CreatureCollectionState.Collected, useGrayFilter: false));
        }

        Tell<CreatureFrameView>("frameGray", x => x.SetCreature(CreatureRarityType.Epic, "Icons/Creatures/Owlumen", CreatureCollectionState.Collected, useGrayFilter: true));
        Tell<CreatureFrameView>("frameUnknown", x => x.SetCreature(CreatureRarityType.Rare, "Icons/Creatures/Gustrel", CreatureCollectionState.Unknown, useGrayFilter: false));
        ShowBars();
        ShowPeople();
    }

    private void ShowBars()
    {
        Tell<DoubleProgressBar>("barUp", x =>
        {
            x.SetIncreaseColor();
            (x.ValueMin, x.ValueMax) = (0.45f, 0.75f);
        });
        Tell<DoubleProgressBar>("barDown", x =>
        {
            x.SetDecreaseColor();
            (x.ValueMin, x.ValueMax) = (0.75f, 0.3f);
        });
        Tell<CreatureProgressBar>("health", x => x.Init(640, 860));
        Tell<IncubationProgressBar>("egg", x => x.Init(2, 5));
        Tell<SliderWithText>("volume", x => x.Value = 0.7f);
        Tell<SliderWithText>("volumeOff", x => x.Interactable = false);
        Tell<PowerMeterProgressBar>("power", x =>
        {
            x.SetColor(new Color(1, 0.62f, 0.12f));
            x.SetValue(0.68f);
        });
        Tell<RadialProgressBar>("radial", x => x.SetValue(0.3f, animated: false));
        Tell<RadialProgressBar>("radialOff", x =>
        {
            x.SetValue(0.8f, animated: false);
            x.SetEnabled(false);
        });
    }

    private void ShowPeople()
    {
        Tell<CharacterAvatarAndLevel>("avatar", x =>
        {
            x.SetAvatar(StaticData.S.Characters.Keys.First());
            x.SetLevel("14");
            x.ProgressbarFillAmount(0.62f);
            x.SetVIPModeStatus(isActive: true);
        });
        Tell<CharacterAvatarAndLevel>("stranger", x => x.SetAvatar(null));
        Tell<CharacterAvatarAndLevel>("creatureAvatar", x => x.SetCreatureAvatar("Icons/Creatures/Solquill"));
        Tell<CreatureTypeText>("type1", x => x.CreatureType = CreatureType.Fighter);
        Tell<CreatureTypeText>("type2", x => x.CreatureType = CreatureType.Wizard);
        Tell<CreatureTypeText>("type3", x => x.CreatureType = CreatureType.Poisoner);
        Tell<RewardView>("reward", x => x.Init(new RewardInfo { Type = RewardType.SoftCurrency, Amount = 250 }));
        var bait = GlobalSettings.S.LoadParameters(new ResourceType("CatchBait_L1"))!;
        Tell<ConsumableItemIcon>("itemActive", x => x.SetActivated(
            bait, new ConsumableItemInfo { Type = ConsumableItemType.CatchBait, EndActionTimeUTC = GameplayTime.UtcTicks + TimeSpan.TicksPerMinute * 9 }));
    }

    private void Tell<T>(string name, Action<T> state)
        where T : Component
    {
        if (Owner.GetComponentsInChildren<T>(includeInactive: true).Find(x => x.Owner.Name == name) is { } widget)
            state(widget);
    }
}
