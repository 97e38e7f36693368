using System.Globalization;
using System.Text;
using System.Xml.Linq;
using ContentTool.Building;

namespace ContentTool.Effects;

/// <summary>
/// <c>content/effects/Hit.xml</c> becomes the template <c>Effects/Hit</c>. Where it names the colours dark, main and light it comes once
/// for each palette it lists, <c>Effects/HitAir</c> and so on, or under its own name when it lists only one.
/// </summary>
public sealed class EffectsStep : IContentStep
{
    private const string Folder = "effects";

    public string Name => Folder;

    public IReadOnlyList<string> Sources => [Folder];

    public void Build(BuildContext context)
    {
        foreach (string file in context.Files(Folder, "*.xml"))
        {
            string name = Path.GetFileNameWithoutExtension(file);
            var effect = XElement.Load(file);
            string[] palettes = effect.Attribute("palettes")?.Value.Split(' ') ?? [];
            effect.Attribute("palettes")?.Remove();
            foreach (var system in effect.Descendants("ParticleSystem"))
                system.SetAttributeValue("maxCount", CountMost(system));
            foreach (string? palette in palettes.DefaultIfEmpty())
            {
                var painted = palette == null ? effect : Palettes.Paint(effect, palette);
                context.Write($"Effects/{name}{(palettes.Length > 1 ? palette : "")}.xml",
                    Encoding.UTF8.GetBytes(painted.ToString(SaveOptions.DisableFormatting)));
            }
        }
    }

    /// <summary>How many particles there are at once: weaker computers show a part of them.</summary>
    private static int CountMost(XElement system)
    {
        float Number(string name, float missing) =>
            system.Attribute(name) is { } x ? float.Parse(x.Value.Split("..")[^1], CultureInfo.InvariantCulture) : missing;
        float life = Number("life", 1), seconds = system.Attribute("loops") == null ? Math.Min(life, Number("duration", 1)) : life;
        return (int)MathF.Ceiling(Number("burst", 0) + Number("rate", 0) * seconds) + 1;
    }
}
