using System.Text;
using System.Xml.Linq;
using ContentTool.Building;
using ContentTool.Models.Definitions;

namespace ContentTool.Templates;

/// <summary>
/// Gives every model a template of its name: <c>Monsters/Nimbram</c> is made of <c>MonstersBase</c> and shows
/// <c>Models/Monsters/Nimbram</c>. Folders without a base of their own share <c>ModelBase</c>; what has its purpose after an "@" has a base
/// for it, as <c>GlovesCatchingBase</c>.
/// </summary>
public sealed class ModelTemplatesStep : IContentStep
{
    private const string BaseFolder = "templates/Bases";

    public string Name => "model-templates";

    public IReadOnlyList<string> Sources => [BaseFolder, .. DefinitionFolder.Placed];

    public void Build(BuildContext context)
    {
        var bases = context.Files(BaseFolder, "*.xml").Select(Path.GetFileNameWithoutExtension).ToHashSet();
        foreach (string file in DefinitionFolder.Placed.SelectMany(x => context.Files(x, "*.txt")))
        {
            string name = DefinitionReader.Read(file, File.ReadAllText(file)).Name;
            string folder = name[..name.IndexOf('/')], own = $"{folder}{string.Concat(name.Split('@').Skip(1))}Base";
            var element = new XElement(
                bases.Contains(own) ? own : "ModelBase", new XAttribute("name", name[(folder.Length + 1)..]),
                new XAttribute("model", $"Models/{name}"));
            context.Write($"{name}.xml", Encoding.UTF8.GetBytes(element.ToString()));
        }
    }
}
