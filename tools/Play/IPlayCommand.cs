namespace Play;

/// <summary>A command of play scripts, found by its class.</summary>
public interface IPlayCommand
{
    /// <summary>Its words in small letters, what it wants in capitals: <c>drag X1 Y1 X2 Y2 SECONDS</c>.</summary>
    string Usage { get; }

    /// <summary>Half a sentence for the list of commands.</summary>
    string Help { get; }

    /// <summary>Takes what it wants from the line. The whole script is read before it plays, so a slip in the last line is told at once.</summary>
    /// <returns>What is done when its turn comes.</returns>
    Action<PlayedGame> Read(Words words);
}
