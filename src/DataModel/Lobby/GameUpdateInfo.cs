using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>News of a game update.</summary>
[BinSerializable("a5122e60-3bd2-4277-a3e1-01e991f80839")]
public class GameUpdateInfo : Record
{
    /// <summary>To be read by <see cref="RewardText"/>.</summary>
    public string Rewards { get; set; } = "";

    public string EnglishShortDescription { get; set; } = "";

    public string EnglishText { get; set; } = "";

    public string RussianShortDescription { get; set; } = "";

    public string RussianText { get; set; } = "";

    public string FrenchShortDescription { get; set; } = "";

    public string FrenchText { get; set; } = "";

    public string GermanShortDescription { get; set; } = "";

    public string GermanText { get; set; } = "";

    public DateTime LastUpdateTimeUtc { get; set; }

    public string GetShortDescription(LocLanguage language) =>
        language.Choose(EnglishShortDescription, RussianShortDescription, GermanShortDescription, FrenchShortDescription);

    public string GetText(LocLanguage language) => language.Choose(EnglishText, RussianText, GermanText, FrenchText);

    protected override void Fields(FieldStream f)
    {
        Rewards = f.Text(Rewards);
        EnglishShortDescription = f.Text(EnglishShortDescription);
        EnglishText = f.Text(EnglishText);
        RussianShortDescription = f.Text(RussianShortDescription);
        RussianText = f.Text(RussianText);
        FrenchShortDescription = f.Text(FrenchShortDescription);
        FrenchText = f.Text(FrenchText);
        GermanShortDescription = f.Text(GermanShortDescription);
        GermanText = f.Text(GermanText);
        LastUpdateTimeUtc = f.DateTime(LastUpdateTimeUtc);
    }
}
