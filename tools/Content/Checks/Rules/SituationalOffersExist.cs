using ContentTool.GameData;

namespace ContentTool.Checks.Rules;

/// <summary>Offers made at the right moment sell items of the shop.</summary>
public sealed class SituationalOffersExist : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var settings = content.Data.SituationalOffersSettings;
        return from offer in new[] { settings.BombOffers.ExplosionBombsOffer, settings.BombOffers.FreezeBombsOffer, settings.BombOffers.RandomBombsOffer }
               from variant in offer.Variants
               where !content.Data.ShopItems.ContainsKey(variant.DataRef) || variant.Weight <= 0
               select new Fault(settings, $"offer {variant.DataRef} needs a shop item and a weight");
    }
}
