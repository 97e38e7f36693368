/*
 * Drives base_width and draw_portion of a bolt by the time since last_strike_time; the bolt does
 * the drawing itself.
 */
namespace OrvikClient.Fx;

/// <summary>Lets the first bolt below it strike over and over: it grows from its source and then fades.</summary>
public sealed class lightning_strike : Component
{
    private readonly float strike_repeat_period = 5;
    private readonly float strike_arc_time = 0.2f;
    private readonly float bolt_width = 0.2f;
    private readonly float bolt_fade_time = 1;

    private float last_strike_time;
    private lightning_bolt? bolt;

    protected override void OnStart()
    {
        last_strike_time = Frame.Time;
        bolt = Owner.GetComponentInChildren<lightning_bolt>(includeInactive: true);
    }

    protected override void OnUpdate()
    {
        // There may be no bolt below, or it may have destroyed itself by its own timer.
        if (!bolt.IsAlive())
            return;
        // With the values above, 0.1 s draws half the arc, 0.7 s shows it whole at width 0.1, and
        // from 1.2 s the width is 0 until a new strike after 5 s.
        float passed = Frame.Time - last_strike_time, fading = passed - strike_arc_time;
        if (passed > strike_repeat_period)
            (last_strike_time, bolt.base_width, bolt.draw_portion) = (Frame.Time, bolt_width, 0);
        else if (passed > 0 && fading < 0)
            bolt.draw_portion = passed / strike_arc_time;
        else if (fading > 0 && fading < bolt_fade_time)
            (bolt.draw_portion, bolt.base_width) = (1, bolt_width * (1 - fading / bolt_fade_time));
        else
            bolt.base_width = 0;
    }
}
