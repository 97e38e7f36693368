/*
 * Groups the settings for bomb and energy offers. Both parts fall back to fresh records when
 * missing, so code can read into them without null checks.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>Offers that come when the player needs them.</summary>
public class SituationalOffersSettings : Record
{
    public BombOffersSettings BombOffers { get; set; } = new();

    public EnergyRestorationSettings EnergyRestoration { get; set; } = new();

    protected override void Fields(FieldStream f)
    {
        BombOffers = f.Record(BombOffers) ?? new();
        EnergyRestoration = f.Record(EnergyRestoration) ?? new();
    }
}
