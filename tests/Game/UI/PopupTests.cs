using GameTests.Map;
using OrvikClient.Collection;
using OrvikClient.MainScreen;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.UI;

public class PopupTests
{
    public static TheoryData<Func<Action, BaseWindowArgs>> Asking => new(
        closed => new BannerWindow.WindowArgs { Type = BannerWindow.BannerType.Incubator, OnClosed = closed },
        closed => new NoGPSPermissionsWindow.WindowArgs { OnClosed = _ => closed() },
        closed => new GainRewardWindow.WindowArgs { Rewards = new RewardList(RewardSourceType.Chest), OnClosed = closed });

    [Theory]
    [MemberData(nameof(Asking), DisableDiscoveryEnumeration = true)]
    public void Whoever_presses_Escape_often_answers_once(Func<Action, BaseWindowArgs> arguments) => MapGame.Run(map =>
    {
        int answers = 0;
        for (int i = 1; i <= 2; i++)
        {
            _ = WindowManager.S.PushModalWindowAsync(arguments(() => answers++));
            map.Stage.Seconds(1);
            for (int press = 0; press < 5; press++)
            {
                WindowManager.S.OnBackButtonPressed();
                map.Stage.Frames(2);
            }

            map.Stage.Seconds(1);
            Assert.Equal((i, true), (answers, WindowManager.S.IsTopWindow<MainWindow>()));
        }
    });

    [Fact]
    public void A_window_with_a_scene_behind_it_closes_each_time() => MapGame.Run(map =>
    {
        var species = StaticData.S.Creatures.Values.First();
        for (int i = 0; i < 2; i++)
        {
            WindowManager.S.PushWindow<CreatureInfoWindow>(new CreatureInfoWindow.WindowArgs { Model = new PlayerCreatureInfoModel(species, isUpgradesEnabled: true) });
            map.Stage.Seconds(1);
            WindowManager.S.OnBackButtonPressed();
            map.Stage.Seconds(1);
            Assert.True(WindowManager.S.IsTopWindow<MainWindow>());
        }
    });
}
