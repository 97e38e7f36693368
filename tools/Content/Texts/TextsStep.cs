using ContentTool.Building;
using LibCore.Serialization;
using RuvAzor.Data;

namespace ContentTool.Texts;

/// <summary>Writes all texts of the game in every language.</summary>
public sealed class TextsStep : IContentStep
{
    public string Name => AuthoredTexts.Folder;

    public IReadOnlyList<string> Sources => [AuthoredTexts.Folder];

    public void Build(BuildContext context)
    {
        FastSerializer.Init(force: false);
        context.Write($"{LocKeys.LocalizationResourceName}.bytes", FastSerializer.SerializeStatic(new AuthoredTexts(context.ContentFolder).ToStorage()));
    }
}
