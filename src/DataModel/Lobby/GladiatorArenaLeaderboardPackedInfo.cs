using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("0dac91e3-91a6-4a02-b442-d94dc85a8fd1")]
public class GladiatorArenaLeaderboardPackedInfo : BaseLeaderboardPackedInfo
{
    public List<GladiatorArenaLeaderboardPlayerEntityData>? TopPlayersDataList { get; set; }

    /// <summary>A copy that shares the list of players.</summary>
    public GladiatorArenaLeaderboardPackedInfo Clone() => (GladiatorArenaLeaderboardPackedInfo)MemberwiseClone();

    public override IEnumerable<ILeaderboardPlayerEntityData> GetTopPlayers() => TopPlayersDataList ?? [];

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        TopPlayersDataList = f.List(TopPlayersDataList);
    }
}
