using System.Globalization;

namespace OrvikClient.UI.Core;

/// <summary>Counting numbers, and icons that pulse and turn. What is already moving is left alone, and what is missing too.</summary>
public static class UIItemsAnimationManager
{
    /// <summary>Counts to a number: most of the way at once, the rest slowly.</summary>
    public static void ChangeValue(Text? label, double start, double target, float seconds) => ChangeValueWithFormat(label, "{0}", start, target, seconds);

    /// <param name="format">The whole text, with {0} for the number.</param>
    public static void ChangeValueWithFormat(Text? label, string format, double start, double target, float seconds)
    {
        if (label == null)
            return;
        Tween.Kill(label);
        double middle = start + 0.8 * (target - start);
        Count(start, middle, 0.2f).Then(Count(middle, target, 0.8f));

        Tween Count(double from, double to, float share) => Tween.Run(label, seconds * share, t =>
            label.Value = string.Format(CultureInfo.InvariantCulture, format, Math.Round(from + (to - from) * t))).Eased(Ease.OutExpo);
    }

    /// <summary>Grows or shrinks from one size to another and back.</summary>
    public static void Pulse(Image? image, float start, float target, float seconds, float delay = 0) => Pulse(image?.Owner, start, target, start, seconds, delay);

    public static void Pulse(SceneObject? obj, float start, float target, float seconds, float delay = 0) => Pulse(obj, start, target, start, seconds, delay);

    public static void Pulse(SceneObject? obj, float start, float maximum, float end, float seconds, float delay)
    {
        if (obj == null || Tween.IsRunning(obj))
            return;
        var node = obj.Node;
        node.LocalScale = new Vector3(start, start, 1);
        node.ScaleTo(maximum, seconds).After(delay).Unscaled().Then(node.ScaleTo(end, seconds).Unscaled());
    }

    /// <param name="loop">Turns for ever, each time from the beginning.</param>
    public static void Rotate(SceneObject? obj, float angle, float seconds, bool loop)
    {
        if (obj == null || Tween.IsRunning(obj))
            return;
        obj.Node.LocalRotation = Quaternion.Identity;
        obj.Node.TurnBy(new Vector3(0, 0, angle), seconds).Unscaled().Repeated(loop ? -1 : 1);
    }
}
