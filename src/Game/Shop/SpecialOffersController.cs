using OrvikClient.Helpers;
using RuvAzor.Data.Shop;

namespace OrvikClient.Shop;

/// <summary>Offers for those who have run out of something.</summary>
public sealed class SpecialOffersController : Singleton<SpecialOffersController>
{
    /// <summary>Ends when the player has closed the offer.</summary>
    public Task ShowOfferAsync(SingleItemData offer) => Task.CompletedTask;
}
