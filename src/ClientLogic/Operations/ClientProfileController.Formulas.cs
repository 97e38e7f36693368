using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>What the player's character, pet, improvements and items in effect add up to.</summary>
public sealed partial class ClientProfileController
{
    /// <summary>Those of the default character while none is chosen.</summary>
    public ICharacterParameters GetCharacterParameters() =>
        Player.Base.CharacterDataRef is { } id && StaticData.S.Characters.TryGetValue(id, out var data)
            ? data
            : StaticData.S.Settings.DefaultCharacterParams;

    /// <summary>Those of no pet while none is active.</summary>
    public IPetParameters GetPetParameters() =>
        Player.Base.PetId is { } id && StaticData.S.Pets.TryGetValue(id, out var data) ? data : StaticData.S.Settings.DefaultPetParameters;

    public int CalcBaseDamage() => GetCharacterParameters().BaseDamage + GetPetParameters().BaseDamage;

    public int CalcExorcismDamage() => GetCharacterParameters().ExorcismDamage + GetPetParameters().ExorcismDamage;

    public int CalcElementsDamage(MagicElementsType elementsType) =>
        GetCharacterParameters().GetElementsDamage(elementsType) + GetPetParameters().GetElementsDamage(elementsType);

    public int CalcResistanceAttackDamage() => GetCharacterParameters().ResistanceAttackDamage + GetPetParameters().ResistanceAttackDamage;

    public int CalcExorcismResistanceAttackDamage() =>
        GetCharacterParameters().ExorcismResistanceAttackDamage + GetPetParameters().ExorcismResistanceAttackDamage;

    /// <summary>All wands in effect count.</summary>
    public float CalcAdditionalDamage() =>
        Player.Progress.GetUpgrade(PlayerImprovementType.Damage)
        + ItemsInEffect(ConsumableItemType.MagicWand).Sum(x => GetDataHere<MagicWandItemData>(x)?.AddDamage ?? 0);

    public float CalcAdditionalCatchingTime() =>
        Player.Progress.GetUpgrade(PlayerImprovementType.TimeSec)
        + GetCharacterParameters().CatchingTimeBonus
        + GetPetParameters().CatchingTimeBonus;

    public float CalcExorcismTimeBonus() => GetCharacterParameters().ExorcismTimeBonus + GetPetParameters().ExorcismTimeBonus;

    /// <summary>In metres.</summary>
    public float CalcCatchingDistance() =>
        Player.Progress.GetUpgrade(PlayerImprovementType.CatchDist)
        + GetCharacterParameters().CatchingDistance
        + (GetCompassData()?.AddCatchingRange ?? 0)
        + (GetTreasureMapData()?.AddCatchingRange ?? 0)
        + (GetGloveData()?.AddCatchingRange ?? 0)
        + GetPetParameters().CatchingDistance;

    /// <summary>Chests open from where creatures can be caught.</summary>
    public float CalcChestOpeningDistance() => CalcCatchingDistance();

    public float CalcHumanWorldSpeed() => GetCharacterParameters().HumanWorldSpeed + GetPetParameters().HumanWorldSpeed;

    public float CalcStoneWorldSpeed() => GetCharacterParameters().StoneWorldSpeed + GetPetParameters().StoneWorldSpeed;

    public float CalcNoEnergyStoneWorldSpeed() =>
        GetCharacterParameters().NoEnergyStoneWorldSpeed + GetPetParameters().NoEnergyStoneWorldSpeed;

    public CompassItemData? GetCompassData() => GetFirstInEffect<CompassItemData>(ConsumableItemType.Compass);

    public TreasureMapItemData? GetTreasureMapData() => GetFirstInEffect<TreasureMapItemData>(ConsumableItemType.TreasureMap);

    public MagicGloveItemData? GetGloveData() => GetFirstInEffect<MagicGloveItemData>(ConsumableItemType.MagicGlove);

    public MagicWandItemData? GetWandData() => GetFirstInEffect<MagicWandItemData>(ConsumableItemType.MagicWand);

    private static IEnumerable<ConsumableItemInfo> ItemsInEffect(ConsumableItemType type)
    {
        long now = GameplayTime.UtcTicks;
        return Player.Items.ActiveItems.Where(x => x.Type == type && x.IsActive(now));
    }

    private static T? GetFirstInEffect<T>(ConsumableItemType type)
        where T : class, IConsumableItemDataEx => GetDataHere<T>(Player.Items.FindInEffect(type, GameplayTime.UtcTicks));

    /// <summary>Nothing when the item doesn't work on this layer.</summary>
    private static T? GetDataHere<T>(ConsumableItemInfo? item)
        where T : class, IConsumableItemDataEx
    {
        var data = StaticData.S.ConsumableItems.FirstOrDefault(item);
        return data.ActiveInCurrentWorld() ? data!.Get<T>() : null;
    }
}
