using LibCore.Serialization;

namespace RuvAzor.Data;

public class SituationalOffersSettings : Record
{
    public BombOffersSettings? BombOffers { get; set; }

    public EnergyRestorationSettings? EnergyRestoration { get; set; }

    protected override void Fields(FieldStream f)
    {
        BombOffers = f.Record(BombOffers);
        EnergyRestoration = f.Record(EnergyRestoration);
    }
}
