using System.Text;
using ContentTool.Building;
using ContentTool.Models.Definitions;
using ContentTool.Models.Pictures;
using SceneEngine.Models;
using SkiaSharp;

namespace ContentTool.Models;

/// <summary>
/// Every definition becomes <c>Models/FOLDER/NAME.model</c> and a picture for lists and panels, <c>Icons/FOLDER/NAME.png</c>;
/// the creatures' pictures stand in <c>Icons/Creatures</c>. What is only pictured has no model in the game.
/// </summary>
public sealed class ModelStep : IContentStep
{
    /// <summary>Counts the changes to the way models and pictures are made: a new number makes them all again.</summary>
    private const int Recipe = 5;

    private const int IconSize = 256;

    public string Name => "models";

    public IReadOnlyList<string> Sources => DefinitionFolder.All;

    public void Build(BuildContext context)
    {
        var files = DefinitionFolder.All.SelectMany(folder => context.Files(folder, "*.txt"), (folder, file) => (File: file, IsPlaced: folder != DefinitionFolder.Pictured));
        Parallel.ForEach(files, new ParallelOptions { MaxDegreeOfParallelism = 4 }, x => Build(context, x.File, x.IsPlaced));
    }

    private static void Build(BuildContext context, string file, bool isPlaced)
    {
        string text = File.ReadAllText(file, Encoding.UTF8);
        var definition = DefinitionReader.Read(file, text);
        byte[] model = context.Keep($"model {Recipe}\n{text}", () => ModelBuilder.Build(definition).ToBytes());
        byte[] icon = context.Keep($"icon {Recipe}\n{text}", () => DrawIcon(ModelData.FromBytes(model), definition.Portrait));
        if (isPlaced)
            context.Write($"Models/{definition.Name}.model", model);
        context.Write($"Icons/{definition.Name.Replace("Monsters/", "Creatures/", StringComparison.Ordinal)}.png", icon);
    }

    private static byte[] DrawIcon(ModelData model, Portrait portrait)
    {
        using var bitmap = Portrayer.Draw(model, portrait, IconSize, background: false);
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
