namespace ContentTool;

/// <summary>One command of the tool, found by its class: <c>Content NAME ARGUMENTS</c>.</summary>
public interface IContentCommand
{
    string Name { get; }

    /// <summary>One line for the tool's help.</summary>
    string Help { get; }

    /// <summary>Returns the exit status.</summary>
    int Run(IReadOnlyList<string> arguments);
}
