/*
 * Checks single widgets loaded from the game's own parts: the health bar, the buy button, the
 * switch and the badge. Show loads a part by name, puts it under the interface root and runs one
 * frame, and the tests then set values and read back what the child controls hold. Animated values
 * are read after a set number of frames or seconds.
 */
using OrvikClient.Data;
using OrvikClient.UI.Controls;
using RuvAzor.Data;

namespace GameTests.UI.Controls;

public class WidgetTests
{
    [Fact]
    public void A_health_bar_shows_a_loss_at_once_and_lets_it_fade() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var health = Show<CreatureProgressBar>(stage, "CreatureProgressBar");
        var bars = health.Owner.GetComponentInChildren<DoubleProgressBar>()!;
        // The bars are told apart only by their order in the part: index 0 is the trail, index 1
        // the front.
        float Front() => health.Owner.GetComponentsInChildren<Bar>()[1].Value;
        float Trail() => health.Owner.GetComponentsInChildren<Bar>()[0].Value;
        health.SetDelta(50);
        // Init comes after a delta of 50 and must win, with both bars full at once and no fading.
        health.Init(100, 100);
        stage.Frames(1);
        Assert.Equal((1f, 1f), (Front(), Trail()));

        health.SetDelta(40);
        stage.Frames(1);
        Assert.Equal(0.4f, Front());
        // The front drops to 0.4 at once, while the trail starts from 1 at a speed of 1.5 a
        // second.
        Assert.Equal(1 - 1.5f * TestStage.FrameSeconds, Trail(), 1e-4f);
        stage.Seconds(0.5f);
        float before = Trail();
        // At a steady 1.5 a second the trail would cover the 0.6 in 0.4 seconds. After half a
        // second it is still above 0.41, so it slows down on the way.
        Assert.InRange(before, 0.41f, 0.7f);
        stage.Seconds(2);
        Assert.Equal((0.4f, 0.4f), (Front(), Trail()));

        health.SetDelta(90);
        stage.Frames(1);
        // For a gain the roles change: the trail jumps to the new value and the front climbs after
        // it.
        Assert.Equal(0.9f, Trail());
        Assert.InRange(Front(), 0.4f, 0.45f);
        stage.Seconds(3);
        Assert.Equal(0.9f, bars.ValueMin);
    });

    [Fact]
    public void A_buy_button_tells_what_it_costs_and_who_clicked() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var place = Show<UIBuyButtonPlace>(stage, "BuyPlace");
        var button = place.GetExistingInstance<UIBuyButton>()!;
        // Joins texts and icon names in the order of the tree, and drops controls of other kinds,
        // which give null.
        string Seen() => string.Join(' ', button.Owner.GetComponentsInChildren<Control>()
            .Select(x => x switch { Text text => text.Value, Image icon => $"[{icon.Src}]", _ => null }).OfType<string>());
        string Icon(ResourceType type) => GlobalSettings.S.LoadParameters(type)!.defaultIcon!;
        var clicks = new List<string>();
        place.OnClick += () => clicks.Add("buy");
        place.OnDisabledClick += () => clicks.Add("can't");

        (place.Text, place.Cost) = ("Buy", 1200);
        Assert.Equal($"Buy [{Icon(ResourceType.SoftCurrency)}] 1200", Seen());
        (place.Currency, place.RealCost) = (PriceType.Real, "4,99 €");
        Assert.Equal("Buy 4,99 €", Seen());
        // A resource price takes the place of the real price set before.
        place.ResourcePrice = new ResPriceData { Type = new ResourceType("StoneRed"), Amount = 3 };
        Assert.Equal($"Buy [{Icon(new ResourceType("StoneRed"))}] 3", Seen());
        // Clearing it leaves no price at all; the real price does not come back.
        place.ResourcePrice = null;
        Assert.Equal("Buy", Seen());

        stage.Frames(1);
        stage.Click(place);
        place.Interactable = false;
        stage.Click(place);
        Assert.Equal(["buy", "can't"], clicks);
    });

    [Fact]
    public void A_switch_tells_each_click_once_and_keeps_its_state() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var place = Show<UIToggleButtonPlace>(stage, "SwitchPlace");
        int changes = 0;
        place.OnCheckedChanged += () => changes++;
        place.IsChecked = true;
        place.AfterEdit();
        var toggle = place.GetExistingInstance<UIToggleButton>()!;
        // Setting IsChecked from code reaches the toggle but raises no event, so only clicks count
        // as changes.
        Assert.Equal((true, 0), (toggle.Checked, changes));
        stage.Frames(1);
        stage.Click(place);
        Assert.Equal((false, false, 1), (toggle.Checked, place.IsChecked, changes));
        stage.Click(place);
        Assert.Equal((true, 2), (place.IsChecked, changes));
    });

    [Fact]
    public void A_badge_shows_what_is_new_up_to_99() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var badge = Show<BadgeView>(stage, "Badge");
        badge.UpdateView(150);
        Assert.Equal((true, "99"), (badge.Owner.ActiveInHierarchy, badge.Owner.GetComponentInChildren<Text>()!.Value));
        badge.UpdateView(-1);
        // A count below zero hides the badge, just as a count above 99 is cut to 99.
        Assert.False(badge.Owner.ActiveSelf);
        Assert.Equal(
            "<color=#FFFFFF>10</color><color=#FF7A6C> (-3)</color>", UIGlobals.S.MakeRatingString(10, -3));
    });

    private static T Show<T>(InterfaceStage stage, string part)
        where T : class
    {
        var shown = stage.Engine.Resources.Load<SceneObject>($"Parts/{part}")!.Instantiate(stage.Manager.UIRoot).GetComponent<T>()!;
        stage.Frames(1);
        return shown;
    }
}
