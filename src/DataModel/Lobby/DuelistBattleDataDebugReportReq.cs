using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("5bd4db17-e245-49df-bd07-0eb0c47e0f93")]
public class DuelistBattleDataDebugReportReq : DuelistDataReq;
