using OrvikClient.Figures;

namespace OrvikClient.Catching;

/// <summary>Threatens for a while, in which the player can ward it off, and then strikes and gets some of its life back.</summary>
public sealed class StateAttackPlayer : CreatureState
{
    protected override async Task ExecuteAsync(StateCtx ctx)
    {
        Owner.TargetsEnabled = false;
        try
        {
            var attack = ViewParams.cAttackPlayer;
            float prepare = CatchParams.tAttackPrepareSec;
            CatchManager.S.EnableAttackMode(prepare);
            float remaining;
            try
            {
                CreatureView.PlaySound(attack.sounds);
                View.PlayClip(attack.anim);
                var clip = View.CurrentAnim;
                float length = clip?.Length ?? 0, blow = clip == null ? 0 : attack.eventFrame / clip.FrameRate;
                if (blow == 0)
                    blow = length / 2;
                remaining = Math.Max(0, length - blow);

                // The blow lands when the time to ward it off is over.
                View.AnimSpeedScale = blow > 0 && prepare > 0 ? blow / prepare : 1;
                await Engine.Current.Frame.Delay(prepare, ctx.ct);
                CatchManager.S.DoCreatureHealDamage();
            }
            finally
            {
                View.OrNone()?.AnimSpeedScale = 1;
                CatchManager.S?.DisableAttackMode();
            }

            await Engine.Current.Frame.Delay(remaining, ctx.ct);
        }
        finally
        {
            if (Owner.IsAlive() && CatchManager.S is { } catching)
                Owner.TargetsEnabled = catching.TargetsEnabled;
        }
    }
}
