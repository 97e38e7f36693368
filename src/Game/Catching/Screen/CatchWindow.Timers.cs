using System.Globalization;
using OrvikClient.App;
using OrvikClient.Platform;
using RuvAzor.Data;

namespace OrvikClient.Catching;

/// <content>How much time is left, and what the creature's state is worth a word.</content>
public sealed partial class CatchWindow
{
    private readonly Text lbTimer;
    private readonly Text lbEndTimer;

    /// <summary>The edges of the picture, which beat in the last seconds.</summary>
    private readonly Control danger;

    private readonly AudioClip? soundWarningMessages;
    private readonly AudioClip? soundEscapes;
    private readonly AudioClip? soundCountdownFinal;

    /// <summary>The health below which the last word was said.</summary>
    private float warnedBelow = 1;

    private bool lastTextSpawned;
    private int lastEndCatchingTimer = -1;

    private void UpdateTimers()
    {
        if (CatchManager.S is not { CurrentStep: CatchManager.StepType.Startup or CatchManager.StepType.Catch, Desc: { } desc } catching)
            return;
        float t = Math.Max(catching.CatchTimer, 0);
        pTimer.Owner.SetActive(TutorialManager.TutorialCompleted);
        lbTimer.Value = FormatUtils.FormatTimerMMSS(t);
        if (t <= catching.CatchParameters.lastTimeSec)
            CountDown(t, desc, catching.DebugMode);
        else
            WarnOfHealth((float)catching.HpValue / catching.HpMaxValue, desc);
    }

    private void CountDown(float t, CatchDesc desc, bool isSilent)
    {
        if (!lastTextSpawned)
        {
            lastTextSpawned = true;
            Fade(pTimer, isShown: false);
            if (desc.cType != CatchType.PowerMeter)
                SpawnFlyingText(desc.cType.IsExorcism() ? LocKeys.catchExorcismTextLast : LocKeys.catchTextLast);
            if (!isSilent)
                PlaySound(soundEscapes);
        }

        int seconds = (int)MathF.Ceiling(t);
        if (seconds == lastEndCatchingTimer)
            return;
        lastEndCatchingTimer = seconds;
        lbEndTimer.Owner.SetActive(true);
        danger.Owner.SetActive(true);
        lbEndTimer.Value = seconds.ToString(CultureInfo.InvariantCulture);
        Tween.Kill(lbEndTimer);
        Tween.Run(lbEndTimer, 0.35f, k => lbEndTimer.Node.LocalScale = new Vector3(float.Lerp(1.7f, 1, k))).Eased(Ease.OutBack);
        Tween.Kill(danger);
        Tween.Run(danger, 0.8f, k => danger.Alpha = float.Lerp(1, 0.25f, k));
        if (!isSilent)
            PlaySound(soundCountdownFinal);
    }

    /// <summary>Only the furthest step counts: after one great hit the others are old news.</summary>
    private void WarnOfHealth(float health, CatchDesc desc)
    {
        float below = health < 0.25f ? 0.25f : health < 0.5f ? 0.5f : health < 0.75f ? 0.75f : 1;
        if (below >= warnedBelow)
            return;
        warnedBelow = below;
        PlaySound(soundWarningMessages);
        if (desc.cType == CatchType.PowerMeter)
            return;
        bool isExorcism = desc.cType.IsExorcism();
        SpawnFlyingText(below switch
        {
            0.25f => isExorcism ? LocKeys.catchExorcismText25 : LocKeys.catchText25,
            0.5f => isExorcism ? LocKeys.catchExorcismText50 : LocKeys.catchText50,
            _ => isExorcism ? LocKeys.catchExorcismText75 : LocKeys.catchText75,
        });
    }
}
