/*
 * Looks up the prefab names of packs, events and notices as keys in the JSON file of their kind
 * under "parameters".
 */
using ContentTool.GameData;
using Newtonsoft.Json.Linq;

namespace ContentTool.Checks.Rules;

/// <summary>Packs, events and notices name looks that the game has.</summary>
public sealed class RemoteLooksExist : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var named = content.RemoteData.BonusPacks.Select(x => ((object)x, "ShopPacks", x.PrefabName))
            .Concat(content.Data.GatheringEvents.Select(x => ((object)x, "Events", x.PrefabName)))
            .Concat(content.RemoteData.UpdateNotices.Select(x => ((object)x, "News", x.PrefabName)))
            .ToArray();
        // Each file is parsed once, however many records use it, and the file of a kind without
        // records is not opened at all.
        var looks = named.Select(x => x.Item2).Distinct().ToDictionary(x => x, x => JObject.Parse(File.ReadAllText(Path.Combine(content.Folder, "parameters", x + ".json"))));
        return from x in named where !looks[x.Item2].ContainsKey(x.Item3) select new Fault(x.Item1, $"there is no look '{x.Item3}' in {x.Item2}");
    }
}
