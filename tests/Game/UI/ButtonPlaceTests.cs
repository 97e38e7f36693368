/*
 * Checks that a ButtonPlace holds the settings and click handlers itself and applies them to
 * whichever button its prefab gives. The test sets everything while the green button is there,
 * exchanges the prefab, calls AfterEdit and looks for the same settings on the red one.
 */
using OrvikClient.UI.Core;

namespace GameTests.UI;

public class ButtonPlaceTests
{
    [Fact]
    public void A_button_keeps_its_settings_when_it_is_exchanged() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var resources = stage.Engine.Resources;
        var place = SceneObject.NewRect("place", stage.Manager.UIRoot).AddComponent<ButtonPlace>();
        place.ItemPrefab = resources.Load<SceneObject>("Parts/BtnGreen");
        var green = place.GetExistingInstance<Button>()!;
        // With the prefab unchanged, AfterEdit must keep the instance, or references to the button
        // would go stale.
        place.AfterEdit();
        Assert.Same(green, place.GetExistingInstance<Button>());
        (place.Text, place.Width, place.FontStyle, place.Interactable) = ("Take", 400, ButtonPlace.OverrideFontStyle.UpperCase, false);
        var clicks = new List<string>();
        place.OnClick += () => clicks.Add("click");
        place.OnDisabledClick += () => clicks.Add("disabled");

        place.ItemPrefab = resources.Load<SceneObject>("Parts/BtnRed");
        place.AfterEdit();
        stage.Frames(1);
        var red = place.GetExistingInstance<Button>()!;
        var label = red.Owner.GetComponentInChildren<Text>()!;
        Assert.Equal(("Take", TextCase.Upper, 400, "btn.off"), (label.Value, label.Case, red.Rect.Size.X, red.Skin));
        Assert.Single(place.Node.Children, x => x.Owner.IsAlive());

        // Interactable was set to false before the exchange, so the new button must report this
        // click as a disabled one.
        stage.Click(place);
        place.Interactable = true;
        stage.Click(place);
        Assert.Equal(["disabled", "click"], clicks);
        (place.Width, place.FontStyle) = (0, ButtonPlace.OverrideFontStyle.Default);
        stage.Frames(1);
        // A width of 0 lifts the override of 400, and the button returns to a size of its own.
        Assert.InRange(red.Rect.Size.X, 100, 300);
        Assert.Equal(TextCase.AsWritten, label.Case);
    });
}
