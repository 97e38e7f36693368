/*
 * Writes four assets for each creature by merging layers of one table. The keys of the layers come
 * from the creature's data: shared, rarity, element, battle role and its own name, in that order,
 * so the later ones win. The View asset is checked for its ability moments before it is written.
 * Every key used is remembered, and the keys left over at the end are reported as mistakes.
 */
using System.Text;
using ContentTool.Building;
using ContentTool.GameData;
using Newtonsoft.Json.Linq;
using RuvAzor.Data;

namespace ContentTool.Parameters;

/// <summary>
/// The four assets of every species, from <c>content/species.json</c>: what all share, what its rarity, its element and its place in battle
/// bring, and its own.
/// </summary>
public sealed class SpeciesStep : IContentStep
{
    private const string File = "species.json";

    public string Name => "species";

    public IReadOnlyList<string> Sources => [File, AuthoredContent.DataFolder, AuthoredContent.RemoteDataFile];

    public void Build(BuildContext context)
    {
        var table = LayeredAsset.ReadTable(Path.Combine(context.ContentFolder, File));
        var used = new HashSet<string>();
        foreach (var species in new AuthoredContent(context.ContentFolder).Data.Creatures.Values)
        {
            // The name is the view prefab's without "View", and is the key of the species' own
            // layer. MagicOf takes the first wind, water or fire among its elements and throws if
            // there is none.
            string name = species.ViewPrefabName.Replace("View", "", StringComparison.Ordinal), magic = MagicOf(species);
            string[] layers = [LayeredAsset.Shared, species.Rarity.ToString(), magic, species.BattleRole.ToString(), name];
            used.UnionWith(layers);
            foreach (var (asset, part) in new[]
            {
                (species.ViewPrefabName, "View"), (species.TargetPrefabName, "Target"),
                (species.CatchingPrefabName, "Catching"), (species.BattlePrefabName, "Battle"),
            })
            {
                // A layer without this key or part gives null, which Write leaves out.
                byte[] written = LayeredAsset.Write(layers.Select(x => table[x]?[part]), ("name", name), ("magic", magic));
                // The merged result is checked, so a moment may come from any layer.
                if (part == "View")
                    CheckMoments(name, written);
                context.Write($"Monsters/{asset}.json", written);
            }
        }

        // Only complete after the loop. A misspelt name is caught here, but so is a valid rarity
        // that no species has.
        string[] unknown = [.. table.Properties().Select(x => x.Name).Except(used)];
        if (unknown.Length > 0)
            throw new InvalidDataException(
                $"{File}: there is no species, rarity, element or place in battle '{string.Join("', '", unknown)}'");
    }

    /// <summary>An ability whose clip has no moment for it would never take effect.</summary>
    private static void CheckMoments(string name, byte[] view)
    {
        var asset = JObject.Parse(Encoding.UTF8.GetString(view));
        foreach (string ability in new[] { "bBasicAttack", "bAdditionalAttack", "bUltimateAttack" })
        {
            // The pattern also fails for null, so a missing ability or frame throws just as a
            // negative one does; 0 is accepted.
            if ((float?)asset[ability]?["eventFrame"] is not >= 0)
                throw new InvalidDataException($"{File}: {name}: {ability} needs an eventFrame");
        }
    }

    /// <summary>The magic that a species stands nearest to.</summary>
    private static string MagicOf(CreatureData species) => species.CreatureElementals.Select(x => x switch
    {
        CreatureElementalType.Wind => nameof(MagicElementsType.Air),
        CreatureElementalType.Water => nameof(MagicElementsType.Water),
        CreatureElementalType.Fire => nameof(MagicElementsType.Fire),
        _ => null,
    }).FirstOrDefault(x => x != null) ?? throw new InvalidDataException($"species {species.DataId} has neither wind, water nor fire in it");
}
