using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("c7a9e54a-7f73-4d37-9538-df15d8d02791")]
public class ArenaMatchmakingBattleDataDebugReportReq : ArenaMatchmakingDataReq;
