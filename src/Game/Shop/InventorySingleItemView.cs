using OrvikClient.UI.Controls;
using RuvAzor.Data;

namespace OrvikClient.Shop;

/// <summary>The tile that shows a reward, a price or an item everywhere.</summary>
public sealed class InventorySingleItemView : ScrollableItem
{
    [NotCopied]
    public RewardInfo? RewardInfo { get; set; }

    /// <summary>A video may double it.</summary>
    public bool BonusX2Enabled { get; set; }

    protected override ScrollView? MyScrollRect => null;

    public void InitSingle(string? icon, long count, bool useXSymbol, Color? iconColor = null)
    {
    }

    public void InitSingleCreature(CreatureRarityType rarity, string? icon, long count, bool useXSymbol)
    {
    }

    public void InitMinMax(string? icon, long min, long max)
    {
    }

    public void InitMinMax(CustomInventoryIcon icon, long min, long max)
    {
    }

    public void InitMinMaxCreature(CreatureRarityType rarity, string? icon, long min, long max)
    {
    }

    /// <summary>A click tells what it is.</summary>
    public void SetupDialog(string name, string desc)
    {
    }

    public void SetupOnClick(Action onClick)
    {
    }

    public void SetX2Count(long count)
    {
    }

    public void EnableCounter(bool v)
    {
    }

    public void SetCounterColor(Color color)
    {
    }

    protected override void OnClick(PointerData data)
    {
    }
}
