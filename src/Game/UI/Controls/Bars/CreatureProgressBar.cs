/*
 * Writes a creature's health as numbers beside the trailing bar: Init sets both at once, while
 * SetDelta changes the number at once and lets the bar catch up.
 */
using OrvikClient.Platform;

namespace OrvikClient.UI.Controls;

/// <summary>A creature's health.</summary>
public sealed class CreatureProgressBar : TrailingProgressBar
{
    private readonly Text? lbHp;
    private readonly Text? lbHpMax;

    public void Init(int currentHPValue, int maxHPValue)
    {
        Begin(currentHPValue, maxHPValue);
        lbHp?.Value = FormatUtils.FormatPrice(currentHPValue);
        lbHpMax?.Value = FormatUtils.FormatPrice(maxHPValue);
    }

    public void SetDelta(int currentHPValue)
    {
        // Follow refuses changes below its threshold and a bar with a maximum of 0; the number
        // then stays too.
        if (Follow(currentHPValue))
            lbHp?.Value = FormatUtils.FormatPrice(currentHPValue);
    }
}
