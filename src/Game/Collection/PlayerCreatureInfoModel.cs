using RuvAzor.Data;

namespace OrvikClient.Collection;

/// <summary>A species as the player has it.</summary>
public sealed class PlayerCreatureInfoModel(CreatureData data, bool isUpgradesEnabled) : ICreatureInfoModel
{
    public CreatureData Data => data;

    public bool IsUpgradesEnabled => isUpgradesEnabled;
}
