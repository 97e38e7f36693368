using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.UI.Controls;

/// <summary>Says for a moment what can't be done now, and why.</summary>
public sealed class ErrorHint : Component
{
    private readonly Text lb;

    /// <summary>How clearly it is seen, over its seconds.</summary>
    private readonly Curve errorAnim = new(new Curve.Key(0, 0), new Curve.Key(0.5f, 1), new Curve.Key(1, 1));

    /// <summary>One that is still to be seen only says something else.</summary>
    public void Show(LocKey text)
    {
        lb.Value = Localizer.Get(text);
        if (Owner.ActiveSelf)
            return;
        Owner.SetActive(true);
        var control = GetComponent<Control>()!;
        control.Alpha = 0;
        Tween.Run(this, errorAnim.Length, t => control.Alpha = errorAnim.Evaluate(t * errorAnim.Length)).Unscaled().Then(Hide);
    }

    public void Hide()
    {
        Tween.Kill(this);
        Owner.SetActive(false);
    }
}
