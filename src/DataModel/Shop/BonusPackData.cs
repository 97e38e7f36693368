/*
 * Describes a bonus pack: its texts in four languages, its rewards, the conditions for activating
 * it and its times. The general shop values come from ShopItemData, whose abstract times and
 * rewards are answered here from the stored seconds and Items. Callers get texts through the Get
 * methods, which pick by language. Fields writes or reads the base values first and then those of
 * the pack, in a fixed order.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data.Shop;

/// <summary>Several rewards together, offered for a limited time.</summary>
[BinSerializable("b543eb15-186c-4ad5-b9c7-1abac4eddad4")]
public class BonusPackData : ShopItemData, IPrefabSettingsRef
{
    public string EnglishTitle { get; set; } = "";

    public string EnglishDescription { get; set; } = "";

    public string EnglishBonusAmount { get; set; } = "";

    public string EnglishBonusDescription { get; set; } = "";

    public string RussianTitle { get; set; } = "";

    public string RussianDescription { get; set; } = "";

    public string RussianBonusAmount { get; set; } = "";

    public string RussianBonusDescription { get; set; } = "";

    /// <summary>
    /// French comes before German here and in Fields, but the Get methods pass German before
    /// French; keep the two orders apart when adding a text.
    /// </summary>
    public string FrenchTitle { get; set; } = "";

    public string FrenchDescription { get; set; } = "";

    public string FrenchBonusAmount { get; set; } = "";

    public string FrenchBonusDescription { get; set; } = "";

    public string GermanTitle { get; set; } = "";

    public string GermanDescription { get; set; } = "";

    public string GermanBonusAmount { get; set; } = "";

    public string GermanBonusDescription { get; set; } = "";

    public string PrefabName { get; set; } = "";

    public RewardInfo[] Items { get; set; } = [];

    /// <summary>Packs that must be over first.</summary>
    public BonusPackActivationLinkedOfferConditionInfo[] ActivationLinkedOfferConditions { get; set; } = [];

    /// <summary>
    /// Unset means All, so a pack without an audience is not narrowed to paying or non-paying
    /// players.
    /// </summary>
    public PlayerAudienceType ActivationAudienceType { get; set; }

    public int ActivationMinSessionsCount { get; set; }

    public int ActivationMinPlayerLevel { get; set; }

    /// <summary>
    /// Kept in seconds for the data; code that works with times uses ActiveTimeTicks.
    /// </summary>
    public int ActiveTimeSeconds { get; set; }

    public int ActivationDelaySeconds { get; set; }

    public int ReactivationDelaySeconds { get; set; }

    /// <summary>Of several packs the one with the highest value is shown.</summary>
    public int Significance { get; set; }

    /// <summary>
    /// Separate from ReactivationDelaySeconds: a delay of 0 does not itself say that the pack may
    /// not return.
    /// </summary>
    public bool CanBeReactivated { get; set; }

    public long LinkedEventId { get; set; }

    /// <summary>
    /// One second is 10,000,000 ticks, so 90 seconds give 900,000,000. TicksPerSecond is a long, so
    /// the product is computed in 64 bits and even the largest int of seconds fits.
    /// </summary>
    public override long ActiveTimeTicks => ActiveTimeSeconds * TimeSpan.TicksPerSecond;

    public override long ActivationDelayTicks => ActivationDelaySeconds * TimeSpan.TicksPerSecond;

    /// <summary>
    /// Left out of JSON because it is derived from ReactivationDelaySeconds, and it has no setter
    /// to read it back into.
    /// </summary>
    [JsonIgnore]
    public long ReactivationDelayTicks => ReactivationDelaySeconds * TimeSpan.TicksPerSecond;

    /// <summary>
    /// Hands out the stored array itself, so a change to an element also changes Items.
    /// </summary>
    public override RewardInfo[] Rewards => Items;

    /// <summary>
    /// Choose takes the texts in the order English, Russian, German, French. All of them are
    /// strings, so the compiler would not notice a swap.
    /// </summary>
    public string GetTitle(LocLanguage language) => language.Choose(EnglishTitle, RussianTitle, GermanTitle, FrenchTitle);

    public string GetDescription(LocLanguage language) => language.Choose(EnglishDescription, RussianDescription, GermanDescription, FrenchDescription);

    public string GetBonusAmount(LocLanguage language) => language.Choose(EnglishBonusAmount, RussianBonusAmount, GermanBonusAmount, FrenchBonusAmount);

    public string GetBonusDescription(LocLanguage language) => language.Choose(EnglishBonusDescription, RussianBonusDescription, GermanBonusDescription, FrenchBonusDescription);

    /// <summary>
    /// New values must take the same place when reading and writing, which holds as long as they
    /// are added as one call here.
    /// </summary>
    protected override void Fields(FieldStream f)
    {
        // Comes first so that the id, price and other shared values lie ahead of the pack's own;
        // later on it would change the layout.
        base.Fields(f);
        EnglishTitle = f.Text(EnglishTitle);
        EnglishDescription = f.Text(EnglishDescription);
        EnglishBonusAmount = f.Text(EnglishBonusAmount);
        EnglishBonusDescription = f.Text(EnglishBonusDescription);
        RussianTitle = f.Text(RussianTitle);
        RussianDescription = f.Text(RussianDescription);
        RussianBonusAmount = f.Text(RussianBonusAmount);
        RussianBonusDescription = f.Text(RussianBonusDescription);
        FrenchTitle = f.Text(FrenchTitle);
        FrenchDescription = f.Text(FrenchDescription);
        FrenchBonusAmount = f.Text(FrenchBonusAmount);
        FrenchBonusDescription = f.Text(FrenchBonusDescription);
        GermanTitle = f.Text(GermanTitle);
        GermanDescription = f.Text(GermanDescription);
        GermanBonusAmount = f.Text(GermanBonusAmount);
        GermanBonusDescription = f.Text(GermanBonusDescription);
        PrefabName = f.Text(PrefabName);
        // A missing list turns into an empty one, so Rewards is not null after loading.
        Items = f.Array(Items) ?? [];
        ActivationLinkedOfferConditions = f.Array(ActivationLinkedOfferConditions) ?? [];
        ActivationAudienceType = f.Enum(ActivationAudienceType);
        ActivationMinSessionsCount = f.Int32(ActivationMinSessionsCount);
        ActivationMinPlayerLevel = f.Int32(ActivationMinPlayerLevel);
        ActiveTimeSeconds = f.Int32(ActiveTimeSeconds);
        ActivationDelaySeconds = f.Int32(ActivationDelaySeconds);
        ReactivationDelaySeconds = f.Int32(ReactivationDelaySeconds);
        Significance = f.Int32(Significance);
        CanBeReactivated = f.Bool(CanBeReactivated);
        LinkedEventId = f.Int64(LinkedEventId);
    }
}
