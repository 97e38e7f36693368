using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>An opponent as the lobby describes it, with level and team.</summary>
public abstract class FullBattleData<T> : Record, IAbstractSerializable
    where T : BaseBattleData, new()
{
    public T BaseBattleData { get; set; } = new();

    public int Level { get; set; }

    /// <summary>The team as profiles pack it.</summary>
    public byte[]? Team_Data { get; set; }

    protected override void Fields(FieldStream f)
    {
        BaseBattleData = f.Inline(BaseBattleData);
        Level = f.Int32(Level);
        Team_Data = f.Bytes(Team_Data);
    }
}
