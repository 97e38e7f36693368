using System.Xml.Linq;
using OrvikClient.UI.Core;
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
        using var stage = new TestStage(game, new Resources(Path.Combine(AppContext.BaseDirectory, "resources")));
        var (resources, ui) = (stage.Engine.Resources, stage.Engine.Interface);
        var missing = new SortedSet<string>();
        Localizer.Init(resources.Load<byte[]>(LocKeys.LocalizationResourceName), forceReload: true);
        ui.FindText = key =>
        {
            string text = Localizer.Get(new LocKey(key));
            if (text == $"?{key}?")
                missing.Add($"{Localizer.Lang}: {key}");
            return text;
        };
        resources.Load<SceneObject>("GlobalSettings")!.Instantiate();
        var manager = resources.Load<WindowManager>("Interface/WindowManager")!.Instantiate();
        manager.PreloadWindows();
        foreach (string part in resources.NamesIn("Parts").Where(x => resources.Load<XDocument>(x)!.Root!.Name != "Templates"))
            resources.Load<SceneObject>(part)?.Instantiate(manager.UIRoot).SetActive(false);
        using var picture = SKSurface.Create(new SKImageInfo(270, 480));
        Node[] shown = [.. manager.UIRoot.Children, .. manager.UICanvasScaler.Node.Find("overlays")!.Children];
        foreach (var language in Enum.GetValues<LocLanguage>())
        {
            Localizer.SetLanguage(language);
            ui.RefreshTexts();
            foreach (var template in shown)
            {
                template.Owner.SetActive(true);
                ui.Layout();
                ui.Paint(picture.Canvas);
                foreach (var text in template.Owner.GetComponentsInChildren<Text>(includeInactive: true))
                    Assert.NotNull(text.Shown);
                template.Owner.SetActive(false);
            }
        }

        Assert.Empty(missing);
    });
}
