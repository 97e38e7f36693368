using ContentTool.Building;
using ContentTool.GameData;
using ContentTool.Models.Definitions;

namespace ContentTool.Checks;

/// <summary>Stops the build when the content breaks a rule; writes nothing.</summary>
public sealed class CheckStep : IContentStep
{
    public string Name => "checks";

    public IReadOnlyList<string> Sources => [AuthoredContent.DataFolder, AuthoredContent.RemoteDataFile, "localization", .. DefinitionFolder.All];

    public void Build(BuildContext context)
    {
        var faults = ContentChecks.Run(context.ContentFolder);
        if (faults.Count > 0)
            throw new InvalidDataException($"{faults.Count} faults\n{string.Join('\n', faults)}");
    }
}
