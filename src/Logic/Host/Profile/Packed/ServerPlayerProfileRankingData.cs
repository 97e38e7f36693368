using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The arena.</summary>
public sealed class ServerPlayerProfileRankingData : LastReportedFigures
{
    public bool UpdateData(ProfilePackedInfo data) => Update(data.Rating, data.VictoriesCount, data.DefeatsCount);

    public bool UpdateData(ProfileProgress data) => Update(data.GetResource(ResourceType.Rating), data.ArenaWins, data.ArenaLoses);
}
