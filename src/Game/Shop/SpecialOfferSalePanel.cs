namespace OrvikClient.Shop;

/// <summary>What makes an offer one.</summary>
public sealed class SpecialOfferSalePanel : Component
{
    private readonly Text lbSalePercent;
    private readonly Text lbSaleText;

    /// <param name="percent">How much there is to gain.</param>
    /// <param name="text">Has no room yet.</param>
    public void SetSale(string percent, string text)
    {
        lbSalePercent.Value = percent;
        lbSaleText.Owner.SetActive(false);
    }
}
