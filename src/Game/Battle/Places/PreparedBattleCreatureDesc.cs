using OrvikClient.Data;
using OrvikClient.Logic;

namespace OrvikClient.Battle;

/// <summary>A creature of a team and the place it comes to.</summary>
public sealed record PreparedBattleCreatureDesc(BattleCreatureDesc BattleCrDesc, CreatureParams Params, BattlePlace Place);
