using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("011bf0ca-7eae-4fe6-a15d-9c2908dea2b8")]
public class GlobalLeaderboardPackedInfo : BaseLeaderboardPackedInfo
{
    public List<GlobalLeaderboardPlayerEntityData>? TopPlayersDataList { get; set; }

    /// <summary>A copy that shares the list of players.</summary>
    public GlobalLeaderboardPackedInfo Clone() => (GlobalLeaderboardPackedInfo)MemberwiseClone();

    public override IEnumerable<ILeaderboardPlayerEntityData> GetTopPlayers() => TopPlayersDataList ?? [];

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        TopPlayersDataList = f.List(TopPlayersDataList);
    }
}
