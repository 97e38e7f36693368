using RuvAzor.Data.Shop;

namespace OrvikClient.Data;

/// <summary>The colours and pictures of an offer.</summary>
public sealed class ShopPackParameters : PrefabParameters<BonusPackData>
{
    public Color titleColor { get; set; } = Color.White;

    public Color frameColor { get; set; }

    public Color headerColor { get; set; }

    public Color backgroundColor { get; set; }

    public Color itemsBackgroundColor { get; set; }

    /// <summary>Mirrors the banner.</summary>
    public bool bannerHorizontalInvert { get; set; }

    public float bannerImageHeightOffset { get; set; }

    [Names(typeof(Texture))]
    public string? bannerImage { get; set; }

    [Names(typeof(Sprite))]
    public string? bannerIcon { get; set; }

    [Names(typeof(Sprite))]
    public string? indicatorIcon { get; set; }

    /// <summary>The pack's picture, with the pack itself on it.</summary>
    public void ShowBanner(RawImage banner, Image icon)
    {
        banner.Texture = bannerImage == null ? null : Engine.Current.Resources.Load<Texture>(bannerImage);
        banner.Node.LocalScale = new Vector3(bannerHorizontalInvert ? -1 : 1, 1, 1);
        icon.Src = bannerIcon;
        icon.Owner.SetActive(bannerIcon != null);
    }
}
