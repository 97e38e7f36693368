using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The gladiator arena.</summary>
public sealed class ServerPlayerProfileGladiatorArenaData : LastReportedFigures
{
    public bool UpdateData(ProfilePackedInfo data) => Update(data.GladiatorPoints, data.GladiatorArenaVictoriesCount, data.GladiatorArenaDefeatsCount);

    public bool UpdateData(ProfileProgress data) => Update(data.GetResource(ResourceType.GladiatorPoints), data.GladiatorArenaWins, data.GladiatorArenaLosses);
}
