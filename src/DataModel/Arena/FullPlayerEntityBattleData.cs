using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>An opponent of the arena.</summary>
[BinSerializable("98ac82ad-91a1-4cdb-9079-feabaa23125d")]
public class FullPlayerEntityBattleData : FullBattleData<PlayerEntityBattleData>;
