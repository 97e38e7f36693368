using ContentTool.GameData;
using RuvAzor.Data.Shop;

namespace ContentTool.Checks.Rules;

/// <summary>Each item of the shop stands in one slot, and each slot offers something.</summary>
public sealed class ShopSlotsAreSound : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var data = content.Data;
        var shown = new HashSet<long>();
        foreach (var slot in data.ShopItemSlots)
        {
            if (slot.ShopItemVariants.Length == 0)
                yield return new Fault(slot, "offers nothing");
            foreach (long id in slot.ShopItemVariants)
            {
                if (!data.ShopItems.TryGetValue(id, out var item))
                    yield return new Fault(slot, $"item {id} does not exist");
                else if (item.Category != slot.Category)
                    yield return new Fault(slot, $"item {id} is of another category");
                if (!shown.Add(id))
                    yield return new Fault(slot, $"item {id} stands in two slots");
            }
        }

        foreach (var item in data.ShopItems.Values)
        {
            if (item is BonusPackData)
                yield return new Fault(item, "bonus packs belong to the remote game data");
            if (!shown.Contains(item.DataId))
                yield return new Fault(item, "stands in no slot, so that nobody can buy it");
        }
    }
}
