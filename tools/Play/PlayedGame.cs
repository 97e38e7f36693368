using System.Collections.Concurrent;
using Desktop;
using Desktop.Window;
using LibCore.Running;
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Map;

namespace Play;

/// <summary>
/// The game as a script plays it: the real one, by a clock that moves only with its frames. Its window is there to look at; mouse and keys are
/// the script's. It starts when it is first needed.
/// </summary>
public sealed class PlayedGame(bool isHeadless) : IDisposable
{
    public const float FrameSeconds = 1 / 64f;

    private const float PressSeconds = 0.08f;
    private const float LongestWait = 30;

    /// <summary>While time passes, the window shows one frame of so many.</summary>
    private const int SeenOneOf = 8;

    /// <summary>Dots an inch of the screen that a game without a window thinks it has.</summary>
    private const float UsualDpi = 160;

    /// <summary>Longer than any work beside the game takes.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    private static readonly TimeSpan LongestOnline = TimeSpan.FromHours(1);
    private static readonly TimeSpan LongestAway = TimeSpan.FromDays(1);

    private readonly VirtualClock clock = new();
    private readonly ConcurrentQueue<string> lines = new();
    private readonly ConcurrentQueue<string> errors = new();
    private readonly List<string> ownFolders = [];
    private readonly HashSet<AudioVoice> heard = [];
    private StartOptions options = new() { Size = (540, 960), Seed = 1, DataFolder = "" };
    private NoHost host = new();
    private bool isDeveloperBuild;
    private GameFolder? folder;
    private RunningGame? game;
    private GameWindow? window;
    private PlayedLobby? lobby;

    public Engine Engine => Start().Engine;

    /// <summary>Every line of the log since the script began.</summary>
    public IReadOnlyCollection<string> Log => lines;

    public IReadOnlyCollection<string> Errors => errors;

    /// <summary>The clips that have begun to sound; whoever has read them clears the list.</summary>
    public List<string> Sounds { get; } = [];

    /// <summary>Ends the game; the next thing done with it starts it again.</summary>
    public void End()
    {
        window?.Dispose();
        game?.Dispose();
        folder?.Dispose();
        (window, game, folder) = (null, null, null);
    }

    /// <summary>Starts again in another way.</summary>
    public void Change(Func<StartOptions, StartOptions> change)
    {
        End();
        options = change(options);
    }

    /// <summary>Starts again as what players get, or as what those have who make the game.</summary>
    public void Build(bool forDevelopers)
    {
        End();
        isDeveloperBuild = forDevelopers;
    }

    /// <summary>Starts again as a player who has never played.</summary>
    public void Forget()
    {
        ownFolders.Add(Directory.CreateTempSubdirectory("play-").FullName);
        Change(x => x with { DataFolder = ownFolders[^1] });
    }

    public void Resize(int width, int height)
    {
        if (game == null || isHeadless)
            game?.Engine.Screen.Resize(width, height, UsualDpi);
        else
            window!.Resize(width, height);
        options = options with { Size = (width, height) };
    }

    /// <summary>Where the map's streets come from, also when the game starts again.</summary>
    public void TakeStreetsFrom(string source)
    {
        Start();
        options = options with { Tiles = source };
        MapSource.Name.Value = source;
    }

    /// <summary>Plays one frame.</summary>
    /// <param name="shot">A PNG file that gets the picture.</param>
    /// <param name="isSeen">The window shows it.</param>
    public void Frame(string? shot = null, bool isSeen = true)
    {
        Start();
        if (host.HasQuit)
            throw new ScriptException("the game has ended itself");
        if (window?.IsClosing == true)
            throw new ScriptException("the window was closed");
        clock.Advance(TimeSpan.FromSeconds(FrameSeconds));
        if (window == null)
            game!.Step(FrameSeconds);
        else if (isSeen)
            Show(shot);
        else
            window.StepUnseen(FrameSeconds);
        Listen();
        if (shot != null && window == null)
            PngFile.Write(shot, game!.Engine);
    }

    /// <summary>Brings the player into the script's lobby, where these others play too.</summary>
    public void StartLobby(IReadOnlyList<string> others)
    {
        lobby ??= new PlayedLobby(clock);
        Finish(lobby.StartAsync());
        for (int i = 0; i < others.Count; i++)
            Finish(lobby.AddPlayerAsync(others[i], i));
        Join(lobby.Address);
    }

    /// <summary>Ends the script's lobby, or takes the player out of his own, and plays until the game has noticed.</summary>
    public void StopLobby()
    {
        WaitForGame();
        if (lobby != null)
            Finish(lobby.StopAsync());
        else
            Client.S.Lobby.Disconnect();
        Until(static () => Client.S is not { Lobby.IsConnected: true }, LongestWait);
    }

    /// <summary>Brings the player into a lobby; he comes back to it when the game starts again.</summary>
    public void Join(string address)
    {
        options = options with { Lobby = address };
        if (Client.S.Lobby.IsConnected && Client.S.LobbyServerURL.StartsWith(address, StringComparison.Ordinal))
            return;
        GlobalSettings.S.ChooseLobby(address);
        Finish(StateManager.S.BeginConnectToServerAsync(new ConnectionConfig { Mode = UrlConnectionMode.LocalUrl, Urls = [address] }));
        if (!Client.S.Lobby.IsConnected)
            throw new ScriptException($"there is no way into the lobby at {address}");
    }

    /// <summary>Waits until the graphics card has drawn everything, for measuring.</summary>
    public void FinishDrawing() => window?.FinishDrawing();

    public void Pass(float seconds) => Until(static () => false, seconds);

    /// <summary>Plays one frame of a scene that nothing may hold up, as the settings do.</summary>
    public void PlayOn()
    {
        if (Engine.Frame.Scale == 0)
            throw new ScriptException($"the game stands still behind {Sight.Foremost}");
        Pass(FrameSeconds);
    }

    /// <summary>Plays until something holds; false when it did not within so many seconds.</summary>
    public bool Until(Func<bool> condition, float seconds)
    {
        Start();
        for (int i = (int)MathF.Round(seconds / FrameSeconds); !condition(); i--)
        {
            if (i <= 0)
                return false;
            Settle();
            Frame(isSeen: i % SeenOneOf == 0 || i < SeenOneOf / 2);
        }

        return true;
    }

    /// <summary>Plays until the player's profile is there.</summary>
    public void WaitForGame()
    {
        Start();
        if (!Until(static () => ClientProfile.S is { IsLoggedIn: true }, LongestWait))
            throw new ScriptException("the game does not get through its start; it begins in the scene Start");
    }

    /// <summary>Plays until something that was begun is done; its failure is the script's.</summary>
    public void Finish(Task task)
    {
        if (!Until(() => task.IsCompleted, LongestWait))
            throw new ScriptException("it does not come to an end");
        if (task.Exception is { } failure)
            throw new ScriptException(failure.GetBaseException().Message);
    }

    /// <summary>
    /// Lets time pass without frames, as if the game had stood still; whatever falls due happens. A game asks its lobby ten thousand things a day:
    /// over long times it only comes by once a day, and stays for the last hour.
    /// </summary>
    public void Skip(TimeSpan time)
    {
        Start();
        var end = clock.GetUtcNow() + time;
        while (options.Lobby is { } address && Client.S is { Lobby.IsConnected: true } && end - clock.GetUtcNow() > LongestOnline)
        {
            var away = end - clock.GetUtcNow() - LongestOnline;
            Client.S.Lobby.Disconnect();
            FireTimers(away < LongestAway ? away : LongestAway);
            Join(address);
        }

        FireTimers(end - clock.GetUtcNow());
        Frame();
    }

    /// <summary>Has the computer sleep and wake up again.</summary>
    public void Sleep(TimeSpan time)
    {
        Start();
        clock.Sleep(time);
        Frame();
    }

    /// <summary>Clicks on a point, in pixels from the lower left corner.</summary>
    public void Tap(Vector2 point)
    {
        var input = Engine.Input;
        input.ReportMouse(point);
        Frame();
        input.ReportButton(0, true);
        Pass(PressSeconds);
        input.ReportButton(0, false);
        Frame();
    }

    /// <summary>Moves the pressed mouse between two points, in pixels from the lower left corner.</summary>
    public void Drag(Vector2 from, Vector2 to, float seconds)
    {
        var input = Engine.Input;
        input.ReportMouse(from);
        input.ReportButton(0, true);
        Frame();
        int frames = Math.Max(1, (int)(seconds / FrameSeconds));
        for (int i = 1; i <= frames; i++)
        {
            input.ReportMouse(Vector2.Lerp(from, to, i / (float)frames));
            Frame();
        }

        input.ReportButton(0, false);
        Frame();
    }

    public void Press(Key key, float seconds)
    {
        Engine.Input.ReportKey(key, true);
        Pass(Math.Max(seconds, PressSeconds));
        Engine.Input.ReportKey(key, false);
        Frame();
    }

    /// <summary>From a point of a picture to the game's pixels, which are counted from below.</summary>
    public Vector2 FromPicture(Vector2 point) => point with { Y = Engine.Screen.Height - point.Y };

    public void Dispose()
    {
        End();
        lobby?.Dispose();
        foreach (string folder in ownFolders)
            Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Work beside the game takes no game time: it is done before the next frame. So a script runs the same on slow and fast computers.
    /// </summary>
    private static void Settle()
    {
        var thread = MainThread.Current;
        while (thread.IsBusy)
        {
            if (thread.Pump() == 0 && !thread.WaitForWork(Patience))
                throw new ScriptException("the game works on something that does not end");
        }
    }

    private void FireTimers(TimeSpan time)
    {
        bool isOver = false;
        using var end = clock.CreateTimer(_ => isOver = true, null, time, Timeout.InfiniteTimeSpan);
        for (Settle(); !isOver; Settle())
            clock.FireNext();
    }

    private void Show(string? shot)
    {
        window!.Step(FrameSeconds);
        if (shot == null)
            return;

        // Pictures that are still decoded come with the next frame.
        Settle();
        window.Step(0, shot);
    }

    /// <summary>Leaves no garbage, which would be taken for the game's.</summary>
    private void Listen()
    {
        var voices = game!.Engine.Audio.Voices;
        for (int i = 0; i < voices.Count; i++)
        {
            if (heard.Add(voices[i]))
                Sounds.Add(voices[i].Clip.Name);
        }

        if (heard.Count > voices.Count)
            heard.IntersectWith(voices);
    }

    private RunningGame Start()
    {
        if (game != null)
            return game;
        if (options.DataFolder.Length == 0)
            Forget();
        host = new NoHost();
        folder = new GameFolder(options.DataFolder);
        folder.Log.Written += (line, isError) =>
        {
            lines.Enqueue(line);
            if (isError)
                errors.Enqueue(line);
        };
        game = new RunningGame(options, host, folder, clock);
        if (isDeveloperBuild)
            BuildConfigManager.Config = new BuildConfig(0, isPublicBuild: false, areCheatsEnabled: true, isFpsCounterEnabled: false, areLogsEnabled: true);
        var (width, height) = options.Size!.Value;
        if (isHeadless)
            game.Engine.Screen.Resize(width, height, UsualDpi);
        else
            window = new GameWindow(game, options) { HasControls = false };
        return game;
    }
}
