using OrvikClient.UI.Core;

namespace GameTests.UI;

public class MotionTests
{
    [Fact]
    public void A_number_runs_most_of_the_way_at_once() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var label = SceneObject.NewRect("label", stage.Manager.UIRoot).AddComponent<Text>();
        UIItemsAnimationManager.ChangeValueWithFormat(label, "x{0}", 0, 1000, 1);
        stage.Seconds(0.2f);
        Assert.InRange(int.Parse(label.Value[1..], System.Globalization.CultureInfo.InvariantCulture), 795, 850);
        stage.Seconds(1);
        Assert.Equal("x1000", label.Value);
        UIItemsAnimationManager.ChangeValue(null, 0, 1, 1);
    });

    [Theory]
    [InlineData(PopupWindowAnimationManager.AnimType.MoveFromLeft, -1, 0)]
    [InlineData(PopupWindowAnimationManager.AnimType.MoveFromRight, 1, 0)]
    [InlineData(PopupWindowAnimationManager.AnimType.MoveFromUp, 0, 1)]
    [InlineData(PopupWindowAnimationManager.AnimType.MoveFromDown, 0, -1)]
    public void A_panel_comes_from_beyond_the_edge_and_turns_round_when_it_is_sent_away(PopupWindowAnimationManager.AnimType type, int x, int y) => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        stage.Engine.Frame.Scale = 0;
        var panel = SceneObject.NewRect("panel", stage.Manager.UIRoot).AddComponent<PopupWindowAnimationManager>();
        (panel.Rect.Size, panel.Rect.AnchoredPosition) = (new Vector2(300, 200), new Vector2(0, 50));
        (panel.AnimationType, panel.ShowingDuration, panel.HidingDuration) = (type, 1, 1);
        panel.Showing();
        var begin = panel.Rect.AnchoredPosition;
        Assert.Equal(new Vector2(x * (300 + 540), 50 + y * (200 + 960)), begin);
        stage.Seconds(0.5f);
        int gone = 0;
        panel.Hiding(() => gone++);
        panel.Hiding(() => gone++);
        stage.Seconds(1.1f);
        Assert.Equal((1, new Vector2(0, 50)), (gone, panel.Rect.AnchoredPosition));
    });
}
