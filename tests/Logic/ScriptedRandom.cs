namespace LogicTests;

/// <summary>Luck that a test has written down: a fraction for every draw, the last one again and again.</summary>
internal sealed class ScriptedRandom(params double[] draws) : Random
{
    private int next;

    /// <summary>How many draws were made.</summary>
    public int Draws => next;

    public override double NextDouble() => draws[Math.Min(next++, draws.Length - 1)];

    public override int Next(int maxValue) => (int)(NextDouble() * maxValue);
}
