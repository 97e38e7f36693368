using LibCore.Serialization;
using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>The best players of a leaderboard at one moment, with what there is to see of each. It is the same for everybody.</summary>
internal sealed class Page : Record
{
    public DateTime Since { get; set; }

    public int Iteration { get; set; }

    public int PlayersCount { get; set; }

    public List<Row> Rows { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        Since = f.DateTime(Since);
        Iteration = f.Int32(Iteration);
        PlayersCount = f.Int32(PlayersCount);
        Rows = f.List(Rows) ?? [];
    }

    public sealed class Row : Record
    {
        public long Player { get; set; }

        public int Points { get; set; }

        public int Victories { get; set; }

        public int Defeats { get; set; }

        public DateTime Changed { get; set; }

        public byte[]? Nickname { get; set; }

        public LeaderboardPlayerEntityDetailsData? Details { get; set; }

        protected override void Fields(FieldStream f)
        {
            Player = f.Int64(Player);
            Points = f.Int32(Points);
            Victories = f.Int32(Victories);
            Defeats = f.Int32(Defeats);
            Changed = f.DateTime(Changed);
            Nickname = f.Bytes(Nickname);
            Details = f.Record(Details);
        }
    }
}
