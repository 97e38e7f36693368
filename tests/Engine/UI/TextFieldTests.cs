using System.Numerics;
using SceneEngine;

namespace EngineTests.UI;

public class TextFieldTests
{
    [Fact]
    public void A_sign_of_several_chars_is_typed_cut_and_deleted_as_one() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var field = SceneObject.NewRect("field").AddComponent<TextField>();
        field.MaxLength = 5;
        stage.Engine.Interface.Focus(field.Owner);

        Type("Ada😀😀");
        Assert.Equal("Ada😀", field.Value);
        Strike(Key.Left, Key.Left, Key.Right, Key.Delete);
        Assert.Equal("Ada", field.Value);
        Type("👋🏽");
        Assert.Equal("Ada", field.Value);
        Type("e\u0301");
        Strike(Key.Backspace, Key.Backspace);
        Assert.Equal("Ad", field.Value);
        field.Value = "Adam😀";
        Assert.Equal("Adam", field.Value);

        // What was there before goes on at its end.
        stage.Engine.Interface.Focus(null);
        field.Value = "Eva";
        stage.Engine.Interface.Focus(field.Owner);
        Type("!");
        Assert.Equal("Eva!", field.Value);

        void Type(string text)
        {
            stage.Engine.Input.ReportText(text);
            stage.Frames();
        }

        void Strike(params Key[] keys)
        {
            foreach (var key in keys)
                stage.Engine.Input.ReportKey(key, isDown: true);
            stage.Frames();
        }
    });

    /// <summary>Keys as they are written in menus: ^ is the command key, + is Shift.</summary>
    [Theory]
    [InlineData("^A ^V", "new", "new")]
    [InlineData("^V", "one two.new", "new")]
    [InlineData("^A ^C End ^V", "one two.one two.", "one two.")]
    [InlineData("^A ^X", "", "one two.")]
    [InlineData("^C ^X", "one two.", "new")]
    [InlineData("Home +Right +Right ^X Delete", " two.", "on")]
    [InlineData("^Left +^Left ^V", "newtwo.", "new")]
    [InlineData("^Backspace", "one ", "new")]
    [InlineData("Home ^Delete", " two.", "new")]
    [InlineData("+Home Right Backspace", "one two", "new")]
    [InlineData("+Home Left Delete", "ne two.", "new")]
    public void Keys_select_copy_and_paste(string keys, string text, string copied) => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var field = SceneObject.NewRect("field").AddComponent<TextField>();
        field.Value = "one two.";
        stage.Engine.Host.Clipboard = "new\r\n";
        stage.Engine.Interface.Focus(field.Owner);
        foreach (string key in keys.Split(' '))
        {
            var with = (key.Contains('^') ? Modifiers.Command : 0) | (key.Contains('+') ? Modifiers.Shift : 0);
            stage.Engine.Input.ReportKey(Enum.Parse<Key>(key.Trim('+', '^')), true, with);
            stage.Frames();
        }

        Assert.Equal((text, copied), (field.Value, stage.Engine.Host.Clipboard.TrimEnd()));
    });

    [Theory]
    [InlineData(true, "")]
    [InlineData(false, "a")]
    public void Whoever_presses_a_button_in_vain_goes_on_typing(bool isInteractable, string typed) => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var canvas = SceneObject.NewRect("canvas").AddComponent<Canvas>();
        var field = SceneObject.NewRect("field", canvas.Node).AddComponent<TextField>();
        var button = SceneObject.NewRect("button", canvas.Node).AddComponent<Button>();
        (button.Rect.Size, button.Interactable) = (new Vector2(100), isInteractable);
        stage.Engine.Interface.Focus(field.Owner);
        stage.Frames();

        var input = stage.Engine.Input;
        input.ReportMouse(new Vector2(stage.Engine.Screen.Width, stage.Engine.Screen.Height) / 2);
        input.ReportButton(0, true);
        input.ReportButton(0, false);
        stage.Frames(2);
        input.ReportText("a");
        stage.Frames();
        Assert.Equal(typed, field.Value);
    });

    [Fact]
    public void The_mouse_places_the_caret_and_selects() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        stage.Engine.Screen.Resize(1080, 1920, 96);
        var canvas = SceneObject.NewRect("canvas").AddComponent<Canvas>();
        var field = SceneObject.NewRect("field", canvas.Node).AddComponent<TextField>();
        var line = SceneObject.NewRect("text", field.Node).AddComponent<Text>();
        field.Rect.Size = line.Rect.Size = new Vector2(800, 100);
        field.Value = "@one two";
        stage.Frames();

        Press(5);
        Type("-");
        Assert.Equal("@one -two", field.Value);
        stage.Seconds(1);
        Press(7);
        Press(7);
        Type("2");
        Assert.Equal("@one -2", field.Value);
        stage.Seconds(1);
        Press(1, 4);
        Type("1");
        Assert.Equal("@1 -2", field.Value);

        void Press(int place, int? until = null)
        {
            var input = stage.Engine.Input;
            input.ReportMouse(Pixel(place));
            input.ReportButton(0, true);
            stage.Frames();
            input.ReportMouse(Pixel(until ?? place));
            stage.Frames();
            input.ReportButton(0, false);
            stage.Frames();
        }

        Vector2 Pixel(int place) => new(540 + line.StartOf(place), 960);

        void Type(string text)
        {
            stage.Engine.Input.ReportText(text);
            stage.Frames();
        }
    });
}
