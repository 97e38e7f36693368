/*
 * Carries a notice with its title, short description and description in four languages, along with
 * a prefab name, rewards and two times. The getters pick a text through
 * LocLanguageExtensions.Choose. Nothing here checks the expiration or remembers whether the notice
 * was seen; that is left to the code that uses it.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A notice that the player sees once.</summary>
[BinSerializable("cce8968d-7ad7-42e9-b956-93fd89484680")]
public class UpdateNoticeInfo : Record
{
    public int Id { get; set; }

    public string EnglishTitle { get; set; } = "";

    public string EnglishShortDescription { get; set; } = "";

    public string EnglishDescription { get; set; } = "";

    public string RussianTitle { get; set; } = "";

    public string RussianShortDescription { get; set; } = "";

    public string RussianDescription { get; set; } = "";

    public string FrenchTitle { get; set; } = "";

    public string FrenchShortDescription { get; set; } = "";

    public string FrenchDescription { get; set; } = "";

    public string GermanTitle { get; set; } = "";

    public string GermanShortDescription { get; set; } = "";

    public string GermanDescription { get; set; } = "";

    public string PrefabName { get; set; } = "";

    /// <summary>To be read by <see cref="RewardText"/>.</summary>
    public string Rewards { get; set; } = "";

    /// <summary>
    /// This class only stores the time, so callers must compare it with a UTC clock themselves.
    /// </summary>
    public DateTime ExpirationTimeUtc { get; set; }

    public DateTime LastUpdateTimeUtc { get; set; }

    /// <summary>
    /// Choose wants English, Russian, German, French, while the properties go French before German.
    /// All are strings, so the compiler wouldn't notice a swap. An unknown language gets English,
    /// but an empty translation is returned as it is.
    /// </summary>
    public string GetTitle(LocLanguage language) => language.Choose(EnglishTitle, RussianTitle, GermanTitle, FrenchTitle);

    public string GetShortDescription(LocLanguage language) =>
        language.Choose(EnglishShortDescription, RussianShortDescription, GermanShortDescription, FrenchShortDescription);

    public string GetDescription(LocLanguage language) => language.Choose(EnglishDescription, RussianDescription, GermanDescription, FrenchDescription);

    /// <summary>
    /// The texts have no language mark in the stream, only their place, so a changed order would
    /// show one language's text under another.
    /// </summary>
    protected override void Fields(FieldStream f)
    {
        Id = f.Int32(Id);
        EnglishTitle = f.Text(EnglishTitle);
        EnglishShortDescription = f.Text(EnglishShortDescription);
        EnglishDescription = f.Text(EnglishDescription);
        RussianTitle = f.Text(RussianTitle);
        RussianShortDescription = f.Text(RussianShortDescription);
        RussianDescription = f.Text(RussianDescription);
        FrenchTitle = f.Text(FrenchTitle);
        FrenchShortDescription = f.Text(FrenchShortDescription);
        FrenchDescription = f.Text(FrenchDescription);
        GermanTitle = f.Text(GermanTitle);
        GermanShortDescription = f.Text(GermanShortDescription);
        GermanDescription = f.Text(GermanDescription);
        PrefabName = f.Text(PrefabName);
        // Goes through as raw text; bad rewards come to light only when RewardText.Parse runs.
        Rewards = f.Text(Rewards);
        ExpirationTimeUtc = f.DateTime(ExpirationTimeUtc);
        LastUpdateTimeUtc = f.DateTime(LastUpdateTimeUtc);
    }
}
