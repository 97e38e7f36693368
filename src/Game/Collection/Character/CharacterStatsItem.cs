using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Collection;

/// <summary>A value of a character with what other things add to it; a click explains it.</summary>
public sealed class CharacterStatsItem : ScrollableItem
{
    /// <summary>Holds an icon for each value, of its name.</summary>
    private readonly SceneObject characterBonusIcons;

    private readonly Text lbTitle;
    private readonly Text lbCurrent;
    private readonly Color addColor = new(0, 1, 0);

    private CharacterStatsType bonusType;

    [NotCopied]
    public ScrollView? ScrollRect { private get; set; }

    protected override ScrollView? MyScrollRect => ScrollRect;

    public void Init(CharacterStatsType bonusType, float value, float add, bool showSign, string unit)
    {
        this.bonusType = bonusType;
        foreach (var icon in characterBonusIcons.Node.Children)
            icon.Owner.SetActive(icon.Owner.Name == bonusType.ToString());
        lbTitle.Value = Localizer.Get(KeyOf("Name"));
        string added = add == 0 ? "" : FormatUtils.Colored(addColor, $" (+{FormatUtils.FormatNumber(add)})");
        lbCurrent.Value = $"{(showSign && value > 0 ? "+" : "")}{FormatUtils.FormatNumber(value)}{added} {unit}".TrimEnd();
    }

    protected override void OnClick(PointerData data) =>
        WindowManager.S.ShowOverlay<TooltipOverlay>()?.ShowTooltipByLocKey(Rect, KeyOf("Name"), KeyOf("Desc"));

    private LocKey KeyOf(string text) => new($"Character/CharacterStatsType/{text}/{bonusType}");
}
