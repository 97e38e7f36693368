using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The duels.</summary>
public sealed class ServerPlayerProfileDuelistData : LastReportedFigures
{
    public bool UpdateData(ProfilePackedInfo data) => Update(data.DuelistPoints, data.DuelVictoriesCount, data.DuelDefeatsCount);

    public bool UpdateData(ProfileProgress data) => Update(data.GetResource(ResourceType.DuelistPoints), data.DuelWins, data.DuelLosses);
}
