namespace Play;

/// <summary>Plays a script line by line and tells what did not hold.</summary>
public static class Script
{
    private const int Failed = 1;
    private const int Unreadable = 2;

    /// <returns>The program's exit status: 0 when everything held.</returns>
    public static int Play(string path, bool isHeadless)
    {
        string[] texts;
        try
        {
            texts = File.ReadAllLines(path);
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The script cannot be read: {ex.Message}");
            return Unreadable;
        }

        var lines = new List<(int Number, string Text, Action<PlayedGame> Play)>();
        bool isReadable = true;
        for (int i = 0; i < texts.Length; i++)
        {
            try
            {
                if (Read(texts[i]) is { } action)
                    lines.Add((i + 1, texts[i].Trim(), action));
            }
            catch (ScriptException ex)
            {
                Console.Error.WriteLine($"{path}({i + 1}): {ex.Message}");
                isReadable = false;
            }
        }

        return !isReadable ? Unreadable : Play(path, lines, isHeadless) ? 0 : Failed;
    }

    private static bool Play(string path, IEnumerable<(int Number, string Text, Action<PlayedGame> Play)> lines, bool isHeadless)
    {
        using var game = new PlayedGame(isHeadless);
        foreach (var (number, text, play) in lines)
        {
            try
            {
                play(game);
            }
            catch (Exception ex) when (ex is ScriptException or Desktop.StartException)
            {
                Console.Error.WriteLine($"{path}({number}): {text}\n{ex.Message}");
                return false;
            }
        }

        return true;
    }

    private static Action<PlayedGame>? Read(string line)
    {
        var words = new Words(line);
        if (words.AreOver)
            return null;
        var command = Vocabulary.FindCommand(words);
        try
        {
            var action = command.Read(words);
            return words.AreOver ? action : throw new ScriptException($"'{words.Text("")}' is too much");
        }
        catch (ScriptException ex)
        {
            throw new ScriptException($"{ex.Message}; it is: {command.Usage}");
        }
    }
}
