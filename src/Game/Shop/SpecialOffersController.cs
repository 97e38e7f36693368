using OrvikClient.Helpers;
using RuvAzor.Data.Shop;

namespace OrvikClient.Shop;

/// <summary>Offers for those who have run out of something.</summary>
public sealed class SpecialOffersController : Singleton<SpecialOffersController>
{
    /// <summary>Ends when the player has closed the offer.</summary>
    public Task ShowOfferAsync(SingleItemData offer) => Task.CompletedTask;

    /// <summary>Who loses several creatures in a row gets an offer.</summary>
    public void ProcessMapCatchingResult(bool won)
    {
    }

    /// <summary>Bombs for who needs them; none when it is not the time.</summary>
    public SingleItemData? GetAvailableBombsOffer() => null;
}
