using ContentTool.GameData;

namespace ContentTool.Checks;

/// <summary>Runs every check; each fault becomes one line with file, record and reason, in the form that builds understand.</summary>
public static class ContentChecks
{
    public static IReadOnlyList<string> Run(string contentFolder)
    {
        var content = new AuthoredContent(contentFolder);
        return
        [
            .. from check in Commands.FindAll<IContentCheck>()
               from fault in check.Find(content)
               select $"{content.Describe(fault.Record)}: {fault.Reason} ({check.GetType().Name})",
        ];
    }
}
