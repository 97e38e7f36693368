using Play;

bool isHeadless = args.Contains("--headless");
string[] scripts = [.. args.Where(x => !x.StartsWith("--", StringComparison.Ordinal))];
if (scripts.Length != 1 || args.Length != scripts.Length + (isHeadless ? 1 : 0))
{
    Console.Error.WriteLine($"Play SCRIPT [--headless]\n\n{Vocabulary.Help}");
    return 2;
}

return Script.Play(scripts[0], isHeadless);
