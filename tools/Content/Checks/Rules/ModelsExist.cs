/*
 * Compares the model names that the game data asks for with those defined in the content folder.
 * Find first reads all definitions into a set, then builds pairs of record and expected name, and
 * reports each pair whose name is not in the set. The prefix, such as "Chests/", is part of the
 * name, so a model defined under another prefix does not count.
 */
using ContentTool.GameData;
using ContentTool.Models.Definitions;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>Everything that stands in the world needs a model of its name.</summary>
public sealed class ModelsExist : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        // Folders that do not exist are dropped first, because listing their files would throw.
        // The name comes from the definition's content as read, not from the path alone.
        var models = DefinitionFolder.All.Select(x => Path.Combine(content.Folder, x)).Where(Directory.Exists)
            .SelectMany(x => Directory.EnumerateFiles(x, "*.txt", SearchOption.AllDirectories))
            .Select(x => DefinitionReader.Read(x, File.ReadAllText(x)).Name).ToHashSet();
        var data = content.Data;
        // Creatures lose "View" from their prefab name: "WolfView" asks for "Monsters/Wolf". The
        // casts to object give all pairs one type, without which Concat could not join them.
        var named = data.Creatures.Values.Select(x => ((object)x, "Monsters/" + x.ViewPrefabName.Replace("View", "", StringComparison.Ordinal)))
            .Concat(data.Chests.Values.Select(x => ((object)x, "Chests/" + x.PrefabName)))
            .Concat(data.ClickableItems.Values.Select(x => ((object)x, "ClickableItems/" + x.PrefabName)))
            .Concat(data.Portals.Values.Select(x => ((object)x, "Portals/" + x.PrefabName)))
            .Concat(data.MineShafts.Values.Select(x => ((object)x, "MineShafts/" + x.PrefabName)))
            .Concat(data.ContractGivers.Values.Select(x => ((object)x, "ContractGivers/" + x.PrefabName)))
            .Concat(data.Characters.Values.Select(x => ((object)x, "Characters/" + x.PrefabName)))
            .Concat(data.Pets.Values.Select(x => ((object)x, "Pets/" + x.PrefabName)))
            .Concat(data.ConsumableItems.Values.Where(x => x.ItemData is PetEggItemData).Select(x => ((object)x, "PetEggs/" + ((PetEggItemData)x.ItemData!).EggPrefabName)))
            .Concat(data.ConsumableItems.Values.Where(x => x.ItemData is MagicWandItemData).Select(x => ((object)x, "Wands/" + ((MagicWandItemData)x.ItemData!).PrefabName)))
            .Concat(data.PetDigItems.Values.Select(x => ((object)x, "PetDigItems/" + x.PrefabName)))
            .Concat(data.MapPointsOfInterestSettings.Data.PointsOfInterest.SelectMany(
                x => x.PrefabNames.Select(name => ((object)data.MapPointsOfInterestSettings, "PointsOfInterest/" + name))));
        // Two records that ask for the same missing model bring a fault each.
        return from model in named
               where !models.Contains(model.Item2)
               select new Fault(model.Item1, $"there is no model '{model.Item2}'");
    }
}
