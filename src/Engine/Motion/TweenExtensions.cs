using System.Numerics;

namespace SceneEngine;

/// <summary>The movements that scenes and windows use all the time. Each begins from where the thing stands when its time comes.</summary>
public static class TweenExtensions
{
    /// <summary>Moves to a place in the parent's space.</summary>
    /// <param name="wholeUnits">Keeps to whole units on the way, so that pictures stay sharp.</param>
    public static Tween MoveTo(this Node node, Vector3 place, float seconds, bool wholeUnits = false) =>
        Between(node, seconds, () => node.LocalPosition, place, (a, b, t) => node.LocalPosition = Snap(Vector3.Lerp(a, b, t), wholeUnits), Vector3.Distance);

    public static Tween MoveToWorld(this Node node, Vector3 place, float seconds, bool wholeUnits = false) =>
        Between(node, seconds, () => node.Position, place, (a, b, t) => node.Position = Snap(Vector3.Lerp(a, b, t), wholeUnits), Vector3.Distance);

    /// <summary>Moves an interface element's anchored position.</summary>
    public static Tween MoveTo(this RectNode node, Vector2 place, float seconds) =>
        Between(node, seconds, () => node.AnchoredPosition, place, (a, b, t) => node.AnchoredPosition = a + (b - a) * t, Vector2.Distance);

    /// <summary>Turns to a rotation in the parent's space by the shortest way.</summary>
    public static Tween TurnTo(this Node node, Quaternion rotation, float seconds) =>
        Between(node, seconds, () => node.LocalRotation, rotation, (a, b, t) => node.LocalRotation = Quaternion.Slerp(a, b, t), Rotation.Angle);

    /// <summary>Turns by degrees about x, y and z, also more than once around.</summary>
    public static Tween TurnBy(this Node node, Vector3 degrees, float seconds) =>
        Between(node, seconds, () => node.LocalRotation, degrees, (a, b, t) => node.LocalRotation = a * Rotation.FromEuler(b * t), (_, b) => b.Length());

    public static Tween ScaleTo(this Node node, Vector3 scale, float seconds) =>
        Between(node, seconds, () => node.LocalScale, scale, (a, b, t) => node.LocalScale = a + (b - a) * t, Vector3.Distance);

    public static Tween ScaleTo(this Node node, float scale, float seconds) => node.ScaleTo(new Vector3(scale), seconds);

    /// <summary>Swings about its rotation and comes to rest there, like a bell that was struck.</summary>
    /// <param name="swings">How often it changes direction in a second.</param>
    /// <param name="elasticity">How far it swings back, 0 to 1 of the way out.</param>
    public static Tween Punch(this Node node, Vector3 degrees, float seconds, int swings = 10, float elasticity = 1) =>
        Between(node, seconds, () => node.LocalRotation, degrees, (a, b, t) =>
        {
            float wave = MathF.Sin(t * MathF.PI * Math.Max(1, MathF.Round(swings * seconds)));
            node.LocalRotation = t >= 1 ? a : a * Rotation.FromEuler(b * ((wave < 0 ? wave * elasticity : wave) * (1 - t)));
        });

    /// <summary>Shakes about its place and ends there.</summary>
    /// <param name="strength">The furthest way along each axis.</param>
    /// <param name="swings">How many times a second it goes somewhere else.</param>
    public static Tween Shake(this Node node, Vector3 strength, float seconds, int swings = 10, bool fades = true)
    {
        var luck = Engine.Current.Luck;
        var (at, from, to) = (-1, Vector3.Zero, Vector3.Zero);
        return Between(node, seconds, () => node.LocalPosition, strength, (a, b, t) =>
        {
            float place = t * seconds * swings;
            while (at < (int)place)
            {
                at++;
                from = to;
                to = b * (new Vector3(luck.NextSingle(), luck.NextSingle(), luck.NextSingle()) * 2 - Vector3.One);
            }

            node.LocalPosition = t >= 1 ? a : a + Vector3.Lerp(from, to, place - at) * (fades ? 1 - t : 1);
        });
    }

    /// <param name="way">How far it is from one to the other; 1 without it.</param>
    private static Tween Between<TFrom, TTo>(
        Node node, float seconds, Func<TFrom> start, TTo end, Action<TFrom, TTo, float> step, Func<TFrom, TTo, float>? way = null)
    {
        TFrom from = default!;
        return Tween.Run(node, seconds, t => step(from, end, t)).OnBegin(() => from = start()).Over(() => way?.Invoke(from, end) ?? 1);
    }

    private static Vector3 Snap(Vector3 place, bool wholeUnits) =>
        wholeUnits ? new Vector3(MathF.Round(place.X), MathF.Round(place.Y), MathF.Round(place.Z)) : place;
}
