using OrvikClient.UI.Controls;
using RuvAzor.Data;

namespace OrvikClient.Arena;

/// <summary>The banner of a way to fight in the arena.</summary>
public sealed class BattleArenaModeListItem : ModeListItem
{
    private BattleArenaModeType battleArenaModeType;

    [NotCopied]
    private Action<BattleArenaModeType>? onClickCallback;

    public override void Init(IBannerInfoContext ctx)
    {
        base.Init(ctx);
        var mode = (BattleArenaModeItemCtx)ctx;
        (battleArenaModeType, onClickCallback) = (mode.arenaBattleModeType, mode.onClickCallback);
    }

    protected override void OnClick(PointerData data) => onClickCallback?.Invoke(battleArenaModeType);
}
