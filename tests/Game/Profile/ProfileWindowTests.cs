using GameTests.App;
using GameTests.Map;
using OrvikClient.App;
using OrvikClient.Collection;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Profile;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Profile;

public class ProfileWindowTests
{
    /// <summary>A window is used again: nothing of the last one may be left.</summary>
    [Fact]
    public void Another_player_is_seen_as_he_is_and_not_as_the_one_before_him() => MapGame.Run(map =>
    {
        var lavamitt = new CollectedCreatureInfo { DataRef = StaticData.S.Creatures.Keys.First(), Level = 7, Stars = 3, CollectionState = CreatureCollectionState.Collected };
        Show(new ProfileShortInfo { Nickname = "<b>Anna", Level = 12, CharacterDataRef = StaticData.S.Characters.Keys.First(), Damage_Upgrade = 4, TeamData = [lavamitt] });
        Assert.Equal(("‹b›Anna", StaticData.S.Characters.Values.First().LocName), (map.Read("lbName"), map.Read("lbMagicSchoolName")));
        Assert.Equal($"{4 + StaticData.S.Settings.DefaultCharacterParams.BaseDamage}", Improvement(PlayerImprovementType.Damage));
        Assert.Single(Levels());
        Press("slot1");
        Assert.True(WindowManager.S.IsTopWindow<CreatureInfoPopupWindow>());
        Close();
        Close();

        Show(new ProfileShortInfo { Nickname = "Berta", Level = 2 });
        Assert.False(map.IsSeen("pMagicSchool"));
        Assert.Empty(Levels());
        Press("slot1");
        Assert.True(WindowManager.S.IsTopWindow<ProfileWindow>());

        void Show(ProfileShortInfo profile)
        {
            WindowManager.S.PushWindow<ProfileWindow>(new ProfileWindow.WindowArgs { Profile = profile });
            map.Stage.Seconds(1);
        }

        void Close()
        {
            WindowManager.S.OnBackButtonPressed();
            map.Stage.Seconds(1);
        }

        void Press(string name)
        {
            var target = map.Find<CollectionItemView>(name);
            foreach (var kind in new[] { PointerEventKind.Down, PointerEventKind.Up, PointerEventKind.Click })
                ((IPointerTarget)target).OnPointer(kind, new PointerData(PointerData.Mouse));
            map.Stage.Seconds(1);
        }

        Text[] Levels() => [.. map.Stage.Engine.Scenes.FindAll<Text>().Where(x => x.Owner is { Name: "lbCreatureLevel", ActiveInHierarchy: true })];

        string Improvement(PlayerImprovementType type) => map.Stage.Engine.Scenes.FindAll<PlayerImprovementItem>()
            .First(x => x.PlayerImprType == type && x.Owner.ActiveInHierarchy).Owner.GetComponentInChildren<Text>()!.Shown;
    });

    /// <summary>The lobby has another game of this device than the device itself. When the window fails, he is asked another time.</summary>
    [Theory]
    [InlineData(ProfileSelectResult.LocalProfile)]
    [InlineData(ProfileSelectResult.RemoteProfile)]
    [InlineData(null)]
    public void Between_two_games_the_player_goes_on_only_with_the_one_he_has_confirmed(ProfileSelectResult? wanted) => TestGame.Run(game =>
    {
        const int others = 7000;
        ProfilePackedInfo remote;
        using (StartedGame.OnMap(game))
        {
            ServerProfile.S.ChangeResource(ResourceType.HardCurrency, others);
            remote = Server.S.ServerConnection.TrySaveProfile(force: true, out _, out _, out _)!;
        }

        string folder = Directory.CreateTempSubdirectory("player-").FullName;
        StartedGame.OnMap(game, folder).Dispose();
        GlobalSettings.Lobby.Value = "http://lobby";
        using var started = new StartedGame(game, folder);
        var silence = new TaskCompletionSource<NetOperationResult[]>();
        started.Lobby.Connect(request => request switch
        {
            NewConnectionReq => Task.FromResult<NetOperationResult[]>([new NewConnectionRes { Profile = remote, Session = new NetOperationSessionData(), ServerTimeUTC = game.Clock.GetUtcNow().UtcTicks }]),
            UpdateProfileReq => Task.FromResult<NetOperationResult[]>([]),
            _ => silence.Task,
        });
        started.Lobby.Disconnect();
        started.Stage.Until(() => WindowManager.S?.IsTopWindow<SelectProfileWindow>() == true);
        started.Stage.Seconds(1);
        WindowManager.S.OnBackButtonPressed();
        Choose(ProfileSelectResult.LocalProfile, isConfirmed: false);
        Choose(ProfileSelectResult.RemoteProfile, isConfirmed: false);
        Assert.True(WindowManager.S.IsTopWindow<SelectProfileWindow>());
        Assert.False(ClientProfile.S.IsLoggedIn);

        if (wanted is { } chosen)
            Choose(chosen, isConfirmed: true);
        else
            WindowManager.S.PopWindow();
        started.WaitForMap();
        Assert.Equal(wanted == ProfileSelectResult.RemoteProfile, ClientProfile.S.GetResource(ResourceType.HardCurrency) >= others);
        Assert.Equal(wanted != null, ClientSettings.ProfileSelectWindowShown.Value);
        Assert.False(wanted == null && started.Lobby.Requests.Any(static x => x is UpdateProfileReq));

        void Choose(ProfileSelectResult side, bool isConfirmed)
        {
            var window = WindowManager.S.GetTopWindow<SelectProfileWindow>()!;
            if (side == ProfileSelectResult.LocalProfile)
                window.OnLocalClick();
            else
                window.OnRemoteClick();
            started.Stage.Seconds(1);
            DialogOverlay.S.Owner.GetComponentsInChildren<ButtonPlace>().First(x => x.Owner.Name == (isConfirmed ? "btTwo" : "btOne"))
                .GetExistingInstance<Button>()!.OnPointer(PointerEventKind.Click, new PointerData(PointerData.Mouse));
            started.Stage.Seconds(1);
        }
    });
}
