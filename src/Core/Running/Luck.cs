namespace LibCore.Running;

/// <summary>The one source of luck of a running game: the same seed plays the same game.</summary>
public sealed class Luck(int seed)
{
    private readonly Random seeds = new(seed);

    /// <summary>A generator of its own for whoever asks; what it draws disturbs nobody else.</summary>
    public Random NewRandom() => new(seeds.Next());
}
