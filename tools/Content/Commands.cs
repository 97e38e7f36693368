using System.Xml;
using ContentTool.Building;
using LibCore.Running;

namespace ContentTool;

/// <summary>Finds the commands by their class and runs the one that is asked for.</summary>
public static class Commands
{
    public static int Run(string[] args)
    {
        using var thread = MainThread.Install(TimeProvider.System, seed: 1);
        DebugEx.Init(new ConsoleLogger());
        var commands = FindAll<IContentCommand>();
        if (args.Length > 0 && commands.FirstOrDefault(x => x.Name == args[0]) is { } command)
            return Run(command, args[1..]);

        foreach (var known in commands.OrderBy(x => x.Name, StringComparer.Ordinal))
            Console.WriteLine($"{known.Name,-12} {known.Help}");
        return args.Length == 0 ? 0 : 2;
    }

    /// <summary>One instance of every class of the tool that implements <typeparamref name="T"/>.</summary>
    public static IReadOnlyList<T> FindAll<T>() =>
    [
        .. from type in typeof(Commands).Assembly.GetTypes()
           where typeof(T).IsAssignableFrom(type) && type is { IsClass: true, IsAbstract: false }
           orderby type.FullName
           select (T)Activator.CreateInstance(type)!,
    ];

    /// <summary>Whoever has made a slip in the content reads about it, not about the tool.</summary>
    private static int Run(IContentCommand command, string[] args)
    {
        try
        {
            return command.Run(args);
        }
        catch (Exception ex) when (ex is FormatException or InvalidDataException or XmlException or IOException)
        {
            Console.Error.WriteLine(AuthoredFile.Tell(ex));
            return 1;
        }
    }
}
