/*
 * Sells a single reward, adding an icon and the reward to the values of ShopItemData.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Shop;

/// <summary>One reward for a price.</summary>
[BinSerializable("8f5e318c-21c2-488d-ac95-8c1694aaf7d0")]
public class SingleItemData : ShopItemData
{
    public string IconName { get; set; } = "";

    public RewardInfo Item { get; set; } = new();

    /// <summary>
    /// Zero because this kind stores no times of its own.
    /// </summary>
    public override long ActiveTimeTicks => 0;

    public override long ActivationDelayTicks => 0;

    /// <summary>
    /// Builds a new array on each access, so replacing an element does not change Item.
    /// </summary>
    public override RewardInfo[] Rewards => [Item];

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        IconName = f.Text(IconName);
        Item = f.Record(Item) ?? new();
    }
}
