using LibCore.Serialization;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>A group that has spawned on a quad, for a time.</summary>
[BinSerializable("6dc8fe8c-9fa5-4ba7-83ce-a2e577c97ab7")]
public class MapGroupInfo : Record
{
    public int Id { get; set; }

    public long DataRef { get; set; }

    public long StartedAtUTC { get; set; }

    public long FinishedAtUTC { get; set; }

    public GeoCoordinates SpawnPosition { get; set; }

    public GroupGenerationType GenerationType { get; set; } = GroupGenerationType.Local;

    public bool IsVisible(long now) => StartedAtUTC <= now && now <= FinishedAtUTC;

    public override string ToString() =>
        $"[#{Id} {GenerationType} ref=#{DataRef} from={new DateTime(StartedAtUTC, DateTimeKind.Utc):u} to={new DateTime(FinishedAtUTC, DateTimeKind.Utc):u}]";

    protected override void Fields(FieldStream f)
    {
        Id = f.Int32(Id);
        DataRef = f.Int64(DataRef);
        StartedAtUTC = f.Int64(StartedAtUTC);
        FinishedAtUTC = f.Int64(FinishedAtUTC);
        SpawnPosition = f.Coordinates(SpawnPosition);
        GenerationType = f.Enum(GenerationType);
    }
}
