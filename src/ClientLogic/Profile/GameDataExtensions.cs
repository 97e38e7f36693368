using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>What static records mean to this player.</summary>
public static class GameDataExtensions
{
    /// <summary>Whether the item works on the layer that the map shows.</summary>
    public static bool ActiveInCurrentWorld(this ConsumableItemData? data) =>
        data != null && (data.OnlyForLayer == null || data.OnlyForLayer == ClientProfile.S.CurrentWorld);

    /// <summary>The player's record of the species; one made for showing when there is none.</summary>
    public static CollectedCreatureInfo ToCreatureInfo(this CreatureData data) =>
        ClientProfile.S.Collection.GetCreature(data.DataId) ?? new CollectedCreatureInfo
        {
            DataRef = data.DataId,
            Level = data.BaseLevel,
            Abilities = [.. Enums.Values<CreatureAbilityType>()
                .Select(data.GetAbility)
                .OfType<CreatureAbilityData>()
                .Select(x => new CreatureAbilityInfo(x.Type, x.BaseLevel))],
        };
}
