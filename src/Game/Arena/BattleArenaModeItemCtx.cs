using OrvikClient.UI.Controls;
using RuvAzor.Data;

namespace OrvikClient.Arena;

/// <summary>What the banner of a way to fight tells.</summary>
public sealed class BattleArenaModeItemCtx : ModeItemCtx
{
    public BattleArenaModeType arenaBattleModeType { get; init; }

    public Action<BattleArenaModeType>? onClickCallback { get; init; }
}
