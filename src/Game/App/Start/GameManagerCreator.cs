using OrvikClient.Data;
using OrvikClient.Helpers;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>Lets a scene be started on its own: when the game has not been through its loading screen, it is brought up here.</summary>
public sealed class GameManagerCreator : SingletonCreator
{
    private Task? init;

    protected override void OnAfterCreated()
    {
        GameManager.S.StartedFromInit = false;
        init = StateManager.S.InitAsync();
    }

    protected override void OnInstanceFound() => GameManager.S.StartedFromInit = true;

    protected override void OnStart()
    {
        if (init != null)
            DelalyedInitAsync(init).RunInParrallel(configureAwait: true);
    }

    private static async Task DelalyedInitAsync(Task init)
    {
        await init;
        await Frame.Next();
        if (Engine.Scenes.Active.Name == "Game")
            await StateManager.S.SwitchToGlobalMapAsync(new GlobalMapDesc { WindowMode = MainWindowModeType.Map });
    }
}
