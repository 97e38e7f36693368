namespace SceneEngine;

/// <summary>Everything that is wrong with a template, one line each with file, line and column.</summary>
public sealed class TemplateException(IReadOnlyList<string> faults) : Exception(string.Join('\n', faults))
{
    public IReadOnlyList<string> Faults { get; } = faults;
}
