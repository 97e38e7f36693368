/*
 * Shows the two sides of the battle given in its arguments, and on the attack button closes itself
 * before calling the action it was given.
 */
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.UI.Core;

namespace OrvikClient.Battle;

/// <summary>Both teams, and a button that begins whatever is to come.</summary>
public sealed class BattleConfigurationWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly BattleSidesView sides;

    public bool IsEventBlocked => true;

    public void OnAttackButtonClick()
    {
        OnCloseClick();
        // Runs after closing, so the arguments must outlive OnCloseClick; without an action the
        // window just closes.
        NeededArgs<WindowArgs>().OnBeginBattleClick?.Invoke();
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        sides.Show(NeededArgs<WindowArgs>().Battle, marksFallen: false);
        Owner.RecursiveUpdateLayout();
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public BattleDesc Battle { get; set; } = new();

        public Action? OnBeginBattleClick { get; set; }
    }
}
