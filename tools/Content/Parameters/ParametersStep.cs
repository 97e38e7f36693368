using ContentTool.Building;
using Newtonsoft.Json.Linq;
using RuvAzor.Data;

namespace ContentTool.Parameters;

/// <summary>
/// Every file of <c>content/parameters</c> is a table of assets: <c>"ChestRare": {...}</c> in <c>Chests.json</c> becomes
/// <c>Chests/ChestRare</c>. What stands under "*" holds for all of them, and {name} is the asset's own name. A name with {magic} in it
/// stands for one asset of each element.
/// </summary>
public sealed class ParametersStep : IContentStep
{
    private const string Folder = "parameters";

    private static readonly string[] Elements = [nameof(MagicElementsType.Air), nameof(MagicElementsType.Water),
        nameof(MagicElementsType.Fire)];

    public string Name => Folder;

    public IReadOnlyList<string> Sources => [Folder];

    public void Build(BuildContext context)
    {
        foreach (string file in context.Files(Folder, "*.json"))
        {
            string folder = Path.GetFileNameWithoutExtension(file);
            var table = LayeredAsset.ReadTable(file);
            foreach (var (pattern, own) in table)
            {
                if (pattern == LayeredAsset.Shared)
                    continue;
                foreach (string magic in pattern.Contains("{magic}", StringComparison.Ordinal) ? Elements : [""])
                {
                    string name = pattern.Replace("{magic}", magic, StringComparison.Ordinal);
                    JToken?[] layers = [table[LayeredAsset.Shared], own];
                    context.Write($"{folder}/{name}.json", LayeredAsset.Write(layers, ("name", name), ("magic", magic)));
                }
            }
        }
    }
}
