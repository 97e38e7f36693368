using OrvikClient.Helpers;
using OrvikClient.UI.Controls;

namespace OrvikClient.Catching;

/// <summary>
/// A meter that fills by itself. The later it is stopped the better, and best in the two zones just before the end; beyond them it is a miss.
/// After a short rest it begins anew.
/// </summary>
public sealed class AttackPowerMeterButton : Component
{
    /// <summary>From here on it is a miss.</summary>
    public const float maxPowerValue = 0.806f;

    private const float NoTime = -1;
    private const float TipZones = 1.5f;

    private readonly PowerMeterProgressBar powerMeter;
    private readonly Gauge critZone;
    private readonly Gauge superCritZone;
    private readonly Color normalColor = Color.White;
    private readonly Color critColor = Color.White;
    private readonly Color superCritColor = Color.White;
    private readonly Color missColor = Color.White;

    private float timer = NoTime;
    private float cooldownTimer = NoTime;
    private float critValue;
    private float superCritValue;
    private Action? onMissedTimerCallback;

    public enum PowerMeterState
    {
        None = 0,
        Normal = 1,
        Crit = 2,
        SuperCrit = 3,
        Miss = 4,
    }

    /// <summary>Seconds from empty to full.</summary>
    public float TimeSec { get; private set; }

    public float CooldownSec { get; private set; }

    public float Value => powerMeter.Value;

    public bool IsInCooldown => cooldownTimer > 0;

    /// <summary>Now would soon be a good moment.</summary>
    public bool ShouldShowTip => !IsInCooldown && Value >= maxPowerValue - TipZones * (critValue + superCritValue);

    /// <param name="onMissedTimerCallback">Nobody pressed before the end.</param>
    public void Init(Action onMissedTimerCallback)
    {
        this.onMissedTimerCallback = onMissedTimerCallback;
        powerMeter.SetColor(normalColor);
        powerMeter.SetValue(0);
    }

    /// <summary>A new time counts from the next fill on, new zones at once.</summary>
    public void SetParameters(float timeSec, float cooldownSec, float critPercent, float superCritPercent)
    {
        (TimeSec, CooldownSec) = (timeSec * maxPowerValue, cooldownSec);
        (critValue, superCritValue) = (critPercent * maxPowerValue / 100, superCritPercent * maxPowerValue / 100);

        // The meter fills counterclockwise, the zones fill clockwise from their ends.
        superCritZone.Node.SetRotationZ(360 * maxPowerValue);
        superCritZone.Value = superCritValue;
        critZone.Node.SetRotationZ(360 * (maxPowerValue - superCritValue));
        critZone.Value = critValue;
    }

    public void Play()
    {
        powerMeter.SetActive(true);
        powerMeter.SetColor(normalColor);
        powerMeter.SetValue(0);
        timer = TimeSec;
    }

    /// <summary>The player presses: how good that was, and where the meter stood in percent of the best.</summary>
    public PowerMeterValue OnPowerMeterPressed()
    {
        float v = Value, superCrit = maxPowerValue - superCritValue, crit = superCrit - critValue;
        if (IsInCooldown)
            return default;
        var (state, color) = v > maxPowerValue ? (PowerMeterState.Miss, missColor)
            : v > superCrit ? (PowerMeterState.SuperCrit, superCritColor)
            : v > crit ? (PowerMeterState.Crit, critColor)
            : (PowerMeterState.Normal, normalColor);
        powerMeter.SetColor(color);
        Cooldown();
        return new PowerMeterValue(state, (int)(v * 100 / maxPowerValue));
    }

    public void Cooldown()
    {
        if (!IsInCooldown)
            (timer, cooldownTimer) = (NoTime, CooldownSec);
    }

    protected override void OnUpdate()
    {
        if (IsInCooldown)
        {
            cooldownTimer -= Frame.Delta;
            if (cooldownTimer > 0)
                return;
            cooldownTimer = NoTime;
            Play();
            return;
        }

        if (timer <= 0)
            return;
        timer -= Frame.Delta;
        if (Value <= maxPowerValue)
        {
            powerMeter.SetValue(1 - timer / TimeSec);
        }
        else
        {
            powerMeter.SetColor(missColor);
            Cooldown();
            onMissedTimerCallback?.Invoke();
        }

        if (timer <= 0)
            Cooldown();
    }

    public readonly record struct PowerMeterValue(PowerMeterState state, int percent);
}
