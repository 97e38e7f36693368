using System.Text;
using System.Xml.Linq;
using ContentTool.Building;

namespace ContentTool.Templates;

/// <summary>
/// Hands the templates on as they are, named by their path below <c>content/templates</c>. A file with <c>&lt;Templates&gt;</c> at its top
/// holds many small ones; each gets a resource of its own that points into the file, so that faults name the place where it is written.
/// </summary>
public sealed class TemplatesStep : IContentStep
{
    private const string Folder = "templates";

    public string Name => Folder;

    public IReadOnlyList<string> Sources => [Folder];

    public void Build(BuildContext context)
    {
        foreach (string file in context.Files(Folder, "*.xml"))
        {
            string name = Path.GetRelativePath(Path.Combine(context.ContentFolder, Folder), file).Replace('\\', '/');
            var root = XDocument.Load(file).Root!;
            context.Write(name, File.ReadAllBytes(file));
            if (root.Name != "Templates")
                continue;
            string path = name[..^".xml".Length], folder = path[..(path.LastIndexOf('/') + 1)];
            foreach (var element in root.Elements())
            {
                string template = element.Attribute("template")?.Value
                    ?? throw new InvalidDataException($"{name}: <{element.Name}> has no template=\"...\" to be known by");
                if (context.Written.Contains($"{folder}{template}.xml"))
                    throw new InvalidDataException($"{name}: there are two templates '{folder}{template}'");
                var pointer = new XElement("Template", new XAttribute("in", path), new XAttribute("name", template));
                context.Write($"{folder}{template}.xml", Encoding.UTF8.GetBytes(pointer.ToString()));
            }
        }
    }
}
