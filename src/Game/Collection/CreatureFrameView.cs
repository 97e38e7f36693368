using OrvikClient.Data;
using OrvikClient.UI.Controls;
using RuvAzor.Data;

namespace OrvikClient.Collection;

/// <summary>A creature's picture in the frame of its rarity.</summary>
public sealed class CreatureFrameView : Component
{
    private readonly Control? rarityFrame;
    private readonly Control? rarityLevelBg;
    private readonly Control? rarityBg;
    private readonly Image? image;

    /// <param name="rarity">Gives the frame.</param>
    /// <param name="icon">None hides the picture.</param>
    /// <param name="state">What the player does not know yet is a shadow.</param>
    /// <param name="useGrayFilter">Takes the colours away.</param>
    public void SetCreature(CreatureRarityType rarity, string? icon, CreatureCollectionState state, bool useGrayFilter)
    {
        bool isUnknown = state == CreatureCollectionState.Unknown;
        var parameters = GlobalSettings.S.LoadParameters(rarity);
        rarityFrame?.Skin = isUnknown ? UIGlobals.S.cUnknownFrame : parameters?.frame;
        rarityLevelBg?.Owner.SetActive(!isUnknown);
        rarityLevelBg?.Skin = parameters?.levelBg;
        rarityBg?.Skin = parameters?.bg;
        if (image == null)
            return;
        image.Owner.SetActive(icon != null);
        image.Src = icon;
        image.IsShadow = isUnknown;
        image.Gray = useGrayFilter && !isUnknown ? 1 : 0;
        image.Color = isUnknown ? UIGlobals.S.cUnknownIconColor : Color.White;
    }
}
