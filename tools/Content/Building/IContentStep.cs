namespace ContentTool.Building;

/// <summary>
/// One step of the build: turns some authored files into resources. Found by its class. A step runs again only when its sources
/// or the tool changed; the same sources always give the same bytes.
/// </summary>
public interface IContentStep
{
    /// <summary>Short name, also the folder of what the step keeps between builds.</summary>
    string Name { get; }

    /// <summary>The folders and files below <c>content/</c> that the step reads.</summary>
    IReadOnlyList<string> Sources { get; }

    void Build(BuildContext context);
}
