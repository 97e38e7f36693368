using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A duelist met on the map.</summary>
[BinSerializable("0953bde1-f1d2-402a-bf75-0cac32ff25a9")]
public class FullDuelistBattleData : FullBattleData<DuelistBattleData>;
