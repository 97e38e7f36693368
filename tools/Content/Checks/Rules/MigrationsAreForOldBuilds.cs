using System.Xml.Linq;
using ContentTool.GameData;

namespace ContentTool.Checks.Rules;

/// <summary>A change that is meant for the profiles of this build would come again at every start.</summary>
public sealed class MigrationsAreForOldBuilds : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        int build = (int)XDocument.Load(Path.Combine(content.Folder, "files", "version.xml")).Root!.Element("minor")!;
        return from migration in content.Data.Settings.MigrationTable ?? []
               where migration.MinVersion >= build
               select new Fault(content.Data.Settings, $"{migration.Command} for build {migration.MinVersion} would run at every start of build {build}");
    }
}
