using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("3d4d9b20-77ee-4b06-bb18-eb35c4fee48e")]
public class DuelistsLeaderboardPackedInfo : BaseLeaderboardPackedInfo
{
    public List<DuelistsLeaderboardPlayerEntityData>? TopPlayersDataList { get; set; }

    /// <summary>A copy that shares the list of players.</summary>
    public DuelistsLeaderboardPackedInfo Clone() => (DuelistsLeaderboardPackedInfo)MemberwiseClone();

    public override IEnumerable<ILeaderboardPlayerEntityData> GetTopPlayers() => TopPlayersDataList ?? [];

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        TopPlayersDataList = f.List(TopPlayersDataList);
    }
}
