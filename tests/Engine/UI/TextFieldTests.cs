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

        // What is pasted takes its place.
        Strike(Key.Home);
        stage.Engine.Input.ReportPaste("Lea\r\n");
        Type("h");
        Assert.Equal("Leah", field.Value);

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
}
