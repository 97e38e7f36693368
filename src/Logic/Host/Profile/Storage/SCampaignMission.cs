using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>One mission of a campaign.</summary>
public struct SCampaignMission
{
    public long MissionRef { get; set; }

    public CampaignMissionState State { get; set; }

    public int NumStars { get; set; }

    public long? CatchCreatureRef { get; set; }

    public int EnemyLevel { get; set; }

    public SGeneratedEnemyData[]? EnemyTeamGeneratedData { get; set; }

    public static SCampaignMission FromClientInfo(CampaignMission x) => new()
    {
        MissionRef = x.MissionRef,
        State = x.State,
        CatchCreatureRef = x.CatchCreatureRef,
        EnemyLevel = x.EnemyLevel,
        EnemyTeamGeneratedData = x.EnemyTeamGeneratedData.Select(SGeneratedEnemyData.FromClientInfo).ToArray().OrNothing(),
    };

    public readonly CampaignMission ToClientInfo() => new()
    {
        MissionRef = MissionRef,
        State = State,
        CatchCreatureRef = CatchCreatureRef,
        EnemyLevel = EnemyLevel,
        EnemyTeamGeneratedData = [.. (EnemyTeamGeneratedData ?? []).Select(x => x.ToClientInfo())],
    };
}
