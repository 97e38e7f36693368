/*
 * Looks up one definition in the sound book, renders it, writes it as a wave file and prints a
 * description and the faults found. The exit code is 2 for wrong usage, 1 for an unknown name and
 * 0 otherwise.
 */
using LibCore.Files;

namespace ContentTool.Sounds;

/// <summary><c>listen NAME FILE.wav</c>: plays one sound into a file and says what the checks find.</summary>
public sealed class ListenCommand : IContentCommand
{
    public string Name => "listen";

    public string Help => "NAME FILE.wav: writes one sound of content/sounds for checking by ear";

    public int Run(IReadOnlyList<string> arguments)
    {
        if (arguments.Count != 2)
        {
            Console.Error.WriteLine("usage: listen NAME FILE.wav, at the top of the repository");
            return 2;
        }

        var book = SoundBook.Read(Path.Combine("content", "sounds"));
        if (book.Sounds.FirstOrDefault(x => x.Name == arguments[0]) is not { } definition)
        {
            Console.Error.WriteLine($"no sound is called \"{arguments[0]}\"; there are:");
            Console.Error.WriteLine(string.Join(' ', book.Sounds.Select(x => x.Name)));
            return 1;
        }

        var sound = FinishedSound.Play(definition, book);
        // Writing comes before the checks, so a sound with faults can still be heard.
        SafeFile.Write(arguments[1], WaveFile.Write(sound.Sound));
        Console.WriteLine(SoundCheck.Describe(sound));
        foreach (string fault in SoundCheck.Find(sound))
            Console.WriteLine($"fault: {fault}");
        // Faults are only reported; they do not change the exit code.
        return 0;
    }
}
