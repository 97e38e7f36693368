/*
 * Carries a wand's prefab name and the damage it adds, placed in ItemData when the item's type is
 * MagicWand.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>Throws hurt more.</summary>
[BinSerializable("59d7ec74-3420-40ba-9894-7cbfcfd9d769")]
public class MagicWandItemData : Record, IConsumableItemDataEx
{
    public string PrefabName { get; set; } = "";

    public float AddDamage { get; set; }

    protected override void Fields(FieldStream f)
    {
        PrefabName = f.Text(PrefabName);
        AddDamage = f.Float32(AddDamage);
    }
}
