using ContentTool.Building;

namespace ContentTool.Files;

/// <summary>Hands on texts and settings that the game reads as they are, named by their path below <c>content/files</c>.</summary>
public sealed class FilesStep : IContentStep
{
    private const string Folder = "files";

    public string Name => Folder;

    public IReadOnlyList<string> Sources => [Folder];

    public void Build(BuildContext context)
    {
        foreach (string file in context.Files(Folder, "*"))
            context.Write(Path.GetRelativePath(Path.Combine(context.ContentFolder, Folder), file).Replace('\\', '/'), File.ReadAllBytes(file));
    }
}
