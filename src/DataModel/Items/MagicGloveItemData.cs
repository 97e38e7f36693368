/*
 * Carries a glove's prefab name and its two range additions, which are separate values for chests
 * and for catching. ConsumableItemData places it in ItemData when the type is MagicGlove.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>Chests open and creatures can be caught from farther away.</summary>
[BinSerializable("876cb864-10dd-4965-8c5e-bce60afa241c")]
public class MagicGloveItemData : Record, IConsumableItemDataEx
{
    public string PrefabName { get; set; } = "";

    public float AddChestRange { get; set; }

    public float AddCatchingRange { get; set; }

    protected override void Fields(FieldStream f)
    {
        PrefabName = f.Text(PrefabName);
        AddChestRange = f.Float32(AddChestRange);
        AddCatchingRange = f.Float32(AddCatchingRange);
    }
}
