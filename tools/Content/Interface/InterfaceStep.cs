using System.Text;
using System.Xml.Linq;
using ContentTool.Building;
using Material.Icons;

namespace ContentTool.Interface;

/// <summary>Hands on the theme and its fonts. Where an icon names a path of the icon collection, the path itself is put in.</summary>
public sealed class InterfaceStep : IContentStep
{
    public string Name => "interface";

    public IReadOnlyList<string> Sources => ["interface", "fonts"];

    public void Build(BuildContext context)
    {
        foreach (string font in context.Files("fonts", "*.ttf"))
            context.Write($"Fonts/{Path.GetFileName(font)}", File.ReadAllBytes(font));
        foreach (string file in context.Files("interface", "*.xml"))
        {
            // The text stays as it is but for the paths, so that faults name the right line.
            var theme = XDocument.Load(file, LoadOptions.PreserveWhitespace);
            foreach (var part in theme.Descendants("p"))
            {
                if (part.Attribute("m") is not { } named)
                    continue;
                if (!Enum.TryParse<MaterialIconKind>(named.Value, out var kind))
                    throw new InvalidDataException($"{Path.GetFileName(file)}: the icon collection has no '{named.Value}'");
                part.SetAttributeValue("d", MaterialIconDataProvider.GetData(kind));
                named.Remove();
            }

            context.Write($"Interface/{Path.GetFileName(file)}", Encoding.UTF8.GetBytes(theme.ToString(SaveOptions.DisableFormatting)));
        }
    }
}
