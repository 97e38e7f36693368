using OrvikClient.Battle;
using OrvikClient.UI.Core;

namespace Play;

/// <summary>
/// An ordinary player's hand in a battle. It sees after a while that an ability is ready; half of the time it looks whom to strike, else it takes
/// anybody.
/// </summary>
public sealed class FightHand(PlayedGame game)
{
    private const float LookingShare = 0.5f;
    private const float SecondsToChoose = 0.8f;

    private static readonly RangeF ReactionSeconds = new(0.6f, 2.5f);

    private readonly Random luck = new(game.Engine.Luck.Next());
    private float? strikesAt;

    private float Now => game.Engine.Frame.Time;

    /// <summary>Plays until the battle is decided, something else holds, or so many seconds are over.</summary>
    public void Play(float seconds, Func<bool>? isOver = null)
    {
        float end = Now + seconds;
        while (BattleManager.S is { IsDecided: false } && Now < end && isOver?.Invoke() != true)
        {
            if (FindReady() is not { } panel)
                Read();
            else if (strikesAt == null)
                strikesAt = Now + ReactionSeconds.GetRandom(luck);
            else if (Now >= strikesAt)
                Strike(panel);
            game.PlayOn();
        }
    }

    /// <summary>A new player presses anywhere when he has read a hint.</summary>
    private void Read()
    {
        strikesAt = null;
        if (TutorialOverlay.S.HasHintsVisible)
            game.Tap(game.Engine.Screen.Size / 2);
    }

    private BattleCreaturePanel? FindReady() => BattleManager.S.CurrentStep != BattleManager.StepType.Battle
        ? null
        : game.Engine.Scenes.FindAll<BattleCreaturePanel>().Find(static x => x.Creature is { CanUseUltimateAbility: true });

    private void Strike(BattleCreaturePanel panel)
    {
        strikesAt = null;
        if (Sight.PlaceOf(panel.Owner) is { } button)
            game.Tap(button);
        game.Pass(SecondsToChoose);
        var candidates = BattleManager.S.Fight.Ultimates.Candidates.Where(static x => x.IsAlive).ToList();
        if (candidates.Count == 0)
            return;
        var target = luck.NextSingle() < LookingShare ? candidates.MinBy(static x => (float)x.CurrentHp / x.MaxHp)! : candidates[luck.Next(candidates.Count)];
        var seen = BattleManager.S.MainCamera.WorldToScreen(((OrvikClient.Figures.CreatureView)target.View).TargetRef.Position);
        game.Tap(new Vector2(seen.X, seen.Y));
    }
}
