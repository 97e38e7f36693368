namespace ContentTool.Checks;

/// <summary><c>check CONTENT</c>: names everything that is wrong with the content.</summary>
public sealed class CheckCommand : IContentCommand
{
    public string Name => "check";

    public string Help => "CONTENT: names every fault in the authored content";

    public int Run(IReadOnlyList<string> arguments)
    {
        if (arguments.Count != 1)
        {
            Console.Error.WriteLine("usage: check CONTENT");
            return 2;
        }

        var faults = ContentChecks.Run(Path.GetFullPath(arguments[0]));
        foreach (string fault in faults)
            Console.Error.WriteLine(fault);
        Console.WriteLine(faults.Count == 0 ? "The content keeps every rule." : $"{faults.Count} faults");
        return faults.Count == 0 ? 0 : 1;
    }
}
