using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>One text in every <see cref="LocLanguage"/>.</summary>
public class TranslationData : Record
{
    public string[] text { get; set; } = [];

    protected override void Fields(FieldStream f) => text = f.Texts(text) ?? [];
}
