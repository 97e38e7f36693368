namespace Play;

/// <summary>Something that <c>expect</c> and <c>until</c> ask for, found by its class.</summary>
public interface ICondition
{
    /// <summary>Its words in small letters, what it wants in capitals: <c>text NAME "..."</c>.</summary>
    string Usage { get; }

    /// <summary>Half a sentence for the list of conditions.</summary>
    string Help { get; }

    /// <summary>Takes what it wants from the line.</summary>
    Func<PlayedGame, Answer> Read(Words words);
}
