/*
 * Finds the commands and conditions of this assembly by reflection and keeps one shared instance
 * of each. A lookup takes the leading lowercase words of a usage from the line, so that the caller
 * reads the arguments from the same Words. The usage thus decides both matching and help.
 */
namespace Play;

/// <summary>All commands and conditions that there are.</summary>
public static class Vocabulary
{
    private static readonly IReadOnlyList<IPlayCommand> Commands = FindAll<IPlayCommand>(x => x.Usage);
    private static readonly IReadOnlyList<ICondition> Conditions = FindAll<ICondition>(x => x.Usage);

    public static string Help =>
        $"""
        Commands, one a line:
        {List(Commands.Select(x => (x.Usage, x.Help)))}

        Conditions:
        {List(Conditions.Select(x => (x.Usage, x.Help)))}
        """;

    public static IPlayCommand FindCommand(Words line) => Find(line, Commands, x => x.Usage, "command");

    public static ICondition FindCondition(Words line) => Find(line, Conditions, x => x.Usage, "condition");

    private static T Find<T>(Words line, IReadOnlyList<T> known, Func<T, string> usage, string kind)
        where T : class
    {
        // A failed Take moves nothing, so each try starts at the same word; the first match in
        // usage order wins, even over a longer name.
        if (known.FirstOrDefault(x => line.Take(NameOf(usage(x)))) is { } found)
            return found;
        string wrong = line.Text($"a {kind}");
        throw new ScriptException($"there is no {kind} '{wrong}'{Suggestion.For(wrong, known.Select(x => NameOf(usage(x))[0]))}");
    }

    /// <summary>What stands before the first thing it wants.</summary>
    private static string[] NameOf(string usage) => [.. usage.Split(' ').TakeWhile(x => x.All(char.IsAsciiLetterLower))];

    /// <summary>
    /// Each class needs a public parameterless constructor and a usage that begins with a lowercase
    /// word, since an empty name would match any line.
    /// </summary>
    private static IReadOnlyList<T> FindAll<T>(Func<T, string> usage) =>
    [
        .. from type in typeof(Vocabulary).Assembly.GetTypes()
           where typeof(T).IsAssignableFrom(type) && type is { IsClass: true, IsAbstract: false }
           select (T)Activator.CreateInstance(type)! into one
           orderby usage(one)
           select one,
    ];

    private static string List(IEnumerable<(string Usage, string Help)> entries) => string.Join('\n', entries.Select(x => $"  {x.Usage,-34} {x.Help}"));
}
