using OrvikClient.App;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.UI;

/// <summary>The game's interface with its real templates and texts, and a template for each window of the tests.</summary>
internal sealed class InterfaceStage : IDisposable
{
    private readonly TestStage stage;

    public InterfaceStage(TestGame game)
    {
        stage = new TestStage(game, new Resources(Path.Combine(AppContext.BaseDirectory, "resources")));
        GameManager.InitSystem();
        var resources = Engine.Resources;
        Localizer.Init(resources.Load<byte[]>(LocKeys.LocalizationResourceName), forceReload: true);
        Engine.Interface.FindText = key => Localizer.Get(new LocKey(key));
        Add<PlainWindow>();
        Add<OtherWindow>();
        Add<GlassWindow>();
        Add<ManyWindow>();
        Add<FailingWindow>();
        Add<HastyWindow>();
        Add<QuestionWindow>("<Popup name=\"panel\" at=\"c\" size=\"600\"/>");
        foreach (string settings in new[] { "GlobalSettings", "UIGlobals" })
            resources.Load<SceneObject>(settings)!.Instantiate();
        Manager = resources.Load<WindowManager>("Interface/WindowManager")!.Instantiate();
        Frames(1);
    }

    public Engine Engine => stage.Engine;

    public WindowManager Manager { get; }

    public void Frames(int count) => stage.Frames(count);

    public void Seconds(float seconds) => stage.Seconds(seconds);

    /// <summary>Presses and lets go of the left button over an element.</summary>
    public void Click(Component element)
    {
        var place = element.Rect.ToWorldPoint(new Vector3(element.Rect.LocalRect.Center, 0));
        Engine.Input.ReportMouse(Manager.UICanvasScaler.ToPixels(new Vector2(place.X, place.Y)));
        Engine.Input.ReportButton(0, isDown: true);
        Engine.Input.ReportButton(0, isDown: false);
        Frames(3);
    }

    /// <summary>Pulls from an element in steps of a few pixels, holds still and lets go.</summary>
    public void Drag(Component element, Vector2 way)
    {
        const int steps = 10;
        var place = element.Rect.ToWorldPoint(new Vector3(element.Rect.LocalRect.Center, 0));
        var from = Manager.UICanvasScaler.ToPixels(new Vector2(place.X, place.Y));
        Engine.Input.ReportMouse(from);
        Engine.Input.ReportButton(0, isDown: true);
        Frames(1);
        for (int i = 1; i <= steps; i++)
        {
            Engine.Input.ReportMouse(from + way * i / steps);
            Frames(1);
        }

        Seconds(0.5f);
        Engine.Input.ReportButton(0, isDown: false);
        Frames(2);
    }

    public void Dispose() => stage.Dispose();

    /// <summary>Gives a window of the tests a new template.</summary>
    public void Add<T>(string inside = "") =>
        Engine.Resources.Add("Windows/" + typeof(T).Name, new TemplateReader(Engine.Resources).Read($"<Box class=\"{typeof(T).Name}\">{inside}</Box>", typeof(T).Name));
}
