using LibCore.Running;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>
/// Whether the player is on the map, catches or fights. One change at a time; each goes through a scene that holds nothing, so that the old scene
/// is gone before the next one comes.
/// </summary>
public sealed partial class StateManager : Singleton<StateManager>
{
    private const string EmptyScene = "Loading";

    private static readonly LogCat Log = new("Core");
    private static readonly PerGame<bool> IsSwitching = new(() => false);

    private readonly CancellationTokenSource exitCts = new();
    private bool isReturning;

    public delegate void StateChangedEventHandler(GameState state);

    public event StateChangedEventHandler? OnStateChanged;

    public static bool IsSwitchingState => IsSwitching.Value;

    public GameState State { get; private set; }

    /// <summary>
    /// Changes the state while <paramref name="switchFunc"/> brings the scene. A player whom a failure leaves nowhere gets back to the map, unless the
    /// game is ending.
    /// </summary>
    /// <exception cref="InvalidOperationException">Another change is under way.</exception>
    public async Task SwitchStateAsync(GameState gameState, Func<Task> switchFunc)
    {
        if (IsSwitching.Value)
            throw new InvalidOperationException("Recursive switching states is not enabled!");
        Log.Log($">>>>>>>>>>>>>>>>> Switch -> {gameState} BEGIN");
        try
        {
            IsSwitching.Value = true;
            if (State != gameState)
            {
                State = gameState;
                OnStateChanged.TellEach(gameState, static (x, state) => x(state));
            }

            Client.S.Profile.AllowShopUpdate(false);
            await AsyncHelper.MainThread;
            await switchFunc();
            Log.Log($">>>>>>>>>>>>>>>>> Switch -> {gameState} OK");
        }
        catch (Exception ex)
        {
            Log.LogError($"Error switching state->{gameState}: {ex}");
            if (EntryPoint.S == null && !exitCts.IsCancellationRequested)
                ReturnToMapAsync().RunInParrallel(configureAwait: true);
            throw;
        }
        finally
        {
            IsSwitching.Value = false;
            Client.S?.Profile.AllowShopUpdate(true);
        }
    }

    public Task LoadSceneAsync(params string[] sceneNames) => LoadSceneAsync(false, sceneNames);

    /// <param name="forceReloadScene">Also when the scene is there already.</param>
    /// <param name="sceneNames">The first one, and others beside it.</param>
    public async Task LoadSceneAsync(bool forceReloadScene, params string[] sceneNames)
    {
        WindowManager.S?.PopAllWindows();
        if (forceReloadScene || sceneNames is not [var only] || only != Engine.Scenes.Active.Name)
        {
            await LoadAnewAsync(sceneNames);

            // The catch, battle or map would lack for as long as it lasts what failed now. It may have been a passing fault, so there is a second try.
            if (Engine.Scenes.All.Any(static x => !x.IsWhole))
                await LoadAnewAsync(sceneNames);
        }

        await Frame.End();
    }

    protected override void OnDestroy()
    {
        exitCts.Cancel();
        base.OnDestroy();
    }

    private static async Task LoadAnewAsync(string[] sceneNames)
    {
        Require(Engine.Scenes.Load(EmptyScene), EmptyScene);
        Log.Log("Scenes unloaded");
        await Frame.End();
        // At the start there is hardly anything to clear up, and the player waits.
        if (EntryPoint.S == null)
            Engine.Host.ClearUp();
        for (int i = 0; i < sceneNames.Length; i++)
        {
            Log.Log($"Loading scene{(i == 0 ? "" : " additive")}: '{sceneNames[i]}'");
            Require(await Engine.Scenes.LoadAsync(sceneNames[i], beside: i > 0), sceneNames[i]);
        }

        if (sceneNames.Length > 0)
            Log.Log("Scenes loaded");

        // What is new starts with the next frame.
        await Frame.Next();
    }

    private static void Require(bool isLoaded, string scene)
    {
        if (!isLoaded)
            throw new InvalidOperationException($"There is no scene '{scene}' that can be loaded");
    }

    /// <summary>A scene has failed: the map is tried once, and if that fails too, the player hears of it and can end the game.</summary>
    private async Task ReturnToMapAsync()
    {
        if (isReturning)
            return;
        isReturning = true;
        try
        {
            await Frame.Next();
            await SwitchToGlobalMapAsync(new GlobalMapDesc());
        }
        catch (Exception ex) when (!exitCts.IsCancellationRequested)
        {
            Log.LogError(ex);
            await LoadingOverlay.S.HideLoadingScreenAsync(animated: false);
            await DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, new LocKey("Start/NoMap"), LocKeys.ui_btClose);
            GameManager.Quit();
        }
        finally
        {
            isReturning = false;
        }
    }
}
