using GameTests.Map;
using OrvikClient.Collection;
using OrvikClient.Figures;
using OrvikClient.Photo;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Photo;

public class PhotoTests
{
    [Fact]
    public void A_creature_is_put_into_the_town_taken_away_and_left_nowhere() => MapGame.Run(map =>
    {
        var model = new PlayerCreatureInfoModel(StaticData.S.Creatures.Values.First(), isUpgradesEnabled: false);
        WindowManager.S.PushWindow<CreatureArWindow>(new CreatureArWindow.WindowArgs { Creature = model });
        map.Stage.Seconds(1);
        Assert.False(map.Rig.MainCamera.Owner.ActiveInHierarchy);

        Press(new Vector2(540, 100));
        Assert.Equal(0, Photographed());
        Press(new Vector2(540, 1200));
        Assert.Equal(1, Photographed());
        map.Find<CreatureArWindow>("CreatureArWindow").OnDeleteCreatureClick();
        map.Stage.Frames(2);
        Assert.Equal(0, Photographed());
        Press(new Vector2(540, 1200));

        // Nothing is drawn here, so there is no picture: the player hears of it and goes on.
        map.Find<CreatureArWindow>("CreatureArWindow").OnCapturePhotoClick();
        map.Stage.Seconds(1);
        Assert.Equal((true, Localizer.Get(LocKeys.ar_notSaved)), (map.IsSeen("editCreaturePanel"), map.Read("lbMessage")));
        WindowManager.S.OnBackButtonPressed();
        map.Stage.Seconds(1);

        WindowManager.S.OnBackButtonPressed();
        map.Stage.Seconds(1);
        Assert.Equal(0, Photographed());
        Assert.True(map.Rig.MainCamera.Owner.ActiveInHierarchy);

        int Photographed() => map.Stage.Engine.Scenes.FindAll<CreatureView>().Count(x => x.Owner.Layer == Layers.AR && x.Owner.ActiveInHierarchy);

        void Press(Vector2 pixels)
        {
            map.Stage.Engine.Input.ReportFinger(0, pixels, isDown: true);
            map.Stage.Frames(2);
            map.Stage.Engine.Input.ReportFinger(0, pixels, isDown: false);
            map.Stage.Frames(2);
        }
    });
}
