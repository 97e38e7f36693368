using OrvikClient.Helpers;
using OrvikClient.Map;
using OrvikClient.MapUI;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Map;

public class MapItemHintTests
{
    [Fact]
    public void The_gate_that_is_there_from_the_start_has_its_name() => MapGame.Run(map =>
    {
        string[] gates = [.. StaticData.S.Portals.Values.Select(x => x.LocName)];
        var names = map.Stage.Engine.Scenes.FindAll<MapItemHint>().SelectMany(x => x.Owner.GetComponentsInChildren<Text>()).Select(x => x.Shown);
        Assert.Single(names, gates.Contains);
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_click_on_a_label_leads_to_its_thing(bool hasOtherBehind) => MapGame.Run(map =>
    {
        var label = map.Stage.Engine.Scenes.FindAll<MapItemHint>().First(x => x.LinkedTransform?.GetComponentInParent<PlaceView>()?.Point?.Info is MapPortalInfo);
        var gate = label.LinkedTransform!.GetComponentInParent<PlaceView>()!.Point;
        map.Rig.RotateCameraToPoint(gate!.WorldPos);
        map.Stage.Seconds(3);
        var plate = label.Owner.GetComponentsInChildren<Control>().First(x => x.Owner.Name == "content").Rect;
        var pixels = WindowManager.S.UICamera!.WorldToScreen(plate.ToWorldPoint(new Vector3(plate.LocalRect.Center, 0))).ToXY();
        if (hasOtherBehind)
        {
            var ray = map.Rig.MainCamera.ScreenToRay(pixels);
            var creature = map.Stage.Engine.Scenes.FindAll<PlaceView>().First(x => x.Point?.Info is MapCreatureInfo);
            var collider = creature.Owner.GetComponentsInChildren<MapPlaceCollider>()[0];
            creature.Node.Position += ray.At(Vector3.Distance(ray.Origin, gate.WorldPos) + 30) - collider.Node.Position;
        }

        map.Tap(pixels);
        map.Stage.Until(static () => MapPlaceManager.S.HasSelection);
        Assert.Same(gate, MapPlaceManager.S.SelectedPlace);
    });

    [Fact]
    public void A_countdown_follows_a_clock_that_is_set_back() => MapGame.Run(map =>
    {
        var hint = map.Stage.Engine.Scenes.FindAll<MapItemHint>().First(x => x.LinkedTransform != null);
        hint.UpdateView(new MapPointOfInterestInfo { Type = PointOfInterestType.school, CooldownEndTimeUTC = GameplayTime.UtcNow.AddMinutes(20).Ticks });
        map.Clock.Sleep(TimeSpan.FromMinutes(-30));
        map.Stage.Frames(2);
        Assert.Contains(hint.Owner.GetComponentsInChildren<Text>(), x => x.Shown is "50:00" or "49:59");
    });
}
