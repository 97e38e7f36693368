using System.Xml.Linq;
using RuvAzor.Data;
using RuvAzor.Host;
using SkiaSharp;

namespace GameTests.UI;

public class TemplateTests
{
    /// <summary>Whatever a template gets wrong is an error in the log, with file, line and the nearest right name.</summary>
    [Fact]
    public void Every_template_loads_and_can_be_seen_in_every_language() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var (resources, ui) = (stage.Engine.Resources, stage.Engine.Interface);
        var missing = new SortedSet<string>();
        ui.FindText = key =>
        {
            string text = Localizer.Get(new LocKey(key));
            if (text == $"?{key}?")
                missing.Add($"{Localizer.Lang}: {key}");
            return text;
        };
        for (var preloading = stage.Manager.PreloadWindows(); !preloading.IsDone;)
            stage.Frames(1);
        foreach (string part in Templates("Parts", "CustomIcons", "Gallery"))
            resources.Load<SceneObject>(part)?.Instantiate(stage.Manager.UIRoot).SetActive(false);
        SceneObject?[] scenes = [.. Templates("Scenes").Select(resources.Load<SceneObject>)];
        SceneObject[] shown = [.. stage.Manager.UIRoot.Children.Concat(stage.Manager.UICanvasScaler.Node.Find("overlays")!.Children).Select(x => x.Owner)];

        using var picture = SKSurface.Create(new SKImageInfo(270, 480));
        foreach (var language in Enum.GetValues<LocLanguage>())
        {
            Localizer.SetLanguage(language);
            ui.RefreshTexts();
            foreach (var template in shown)
            {
                template.SetActive(true);
                ui.Layout();
                ui.Paint(picture.Canvas);
                template.SetActive(false);
            }

            foreach (var text in shown.Concat(scenes.OfType<SceneObject>()).SelectMany(x => x.GetComponentsInChildren<Text>(includeInactive: true)))
                Assert.NotNull(text.Shown);
        }

        Assert.Empty(missing);

        IEnumerable<string> Templates(params string[] folders) =>
            folders.SelectMany(resources.NamesIn).Where(x => resources.Has<XDocument>(x) && resources.Load<XDocument>(x)!.Root!.Name != "Templates");
    });
}
