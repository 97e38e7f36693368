/*
 * Mirrors one ability on a button: the number left, a cooldown gauge and a countdown of the
 * effect. The view is polled: setting Ability draws it at once, and OnLateUpdate redraws it as
 * frames pass, so no change in the timers has to be announced. While no ability is set, UpdateView
 * leaves the controls as they are.
 */
using System.Globalization;
using OrvikClient.Platform;

namespace OrvikClient.Catching;

/// <summary>Throws bombs of one kind: how many are left, when the next one can go, and how long its effect lasts.</summary>
public sealed class CatchAbilityButton : Component
{
    private readonly Button btClick;
    private readonly Gauge? cooldown;
    private readonly Text lbCount;
    private readonly Control? pCount;
    private readonly SceneObject? pEffectActive;
    private readonly Text? lbEffectTimer;

    [NotCopied]
    private AbilityInstance? ability;

    public AbilityInstance? Ability
    {
        get => ability;
        set
        {
            ability = value;
            UpdateView();
        }
    }

    public void UpdateView()
    {
        if (ability == null)
            return;
        bool isWaiting = ability.TimeoutTimer > 0, hasAny = ability.RemainCount > 0, hasEffect = ability.EffectTimer > 0;
        (pCount?.Owner ?? lbCount.Owner).SetActive(hasAny);
        lbCount.Value = ability.RemainCount.ToString(CultureInfo.InvariantCulture);
        cooldown?.Owner.SetActive(isWaiting || !hasAny);
        // The gauge shows the share of the timeout still to run: 3 seconds left of 12 give 0.25.
        // With no timeout running it is set full, which is seen only when nothing is left.
        cooldown?.Value = isWaiting ? ability.TimeoutTimer / ability.Data.timeoutSec : 1;
        btClick.Interactable = ability.IsReady;
        pEffectActive?.SetActive(hasEffect);
        lbEffectTimer?.Owner.SetActive(hasEffect);
        if (hasEffect)
            lbEffectTimer?.Value = FormatUtils.FormatTimerMMSS(ability.EffectTimer, localizeMinutesAndSeconds: false);
    }

    protected override void OnLateUpdate() => UpdateView();
}
