using System.Text;
using LibCore.Running;
using Newtonsoft.Json;
using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Data;

/// <content>What the start of the game needs, and the rules that hold when a player logs in.</content>
public sealed partial class GlobalSettings
{
    private const string GameDataResource = "_gameData";
    private const string RemoteDataResource = "_remoteData";
    private const string ClientSettingsResource = "clientSettings";
    private const string NamesResource = "botNames";

    /// <summary>The address of a lobby to play with, whatever the product's settings say.</summary>
    public static PerGame<string?> Lobby { get; } = new(static () => null);

    public static string Version => GlobalVersionController.CurrentVersion?.ToString() ?? "dev.0";

    public static bool EnableGyroscopeCatching =>
        ARManager.IsSupported && (!TutorialManager.TutorialActive || TutorialManager.EnableGyroByTutorial);

    [NotCopied]
    private Task<GameDataFile?>? gameData;

    public SessionStorage Session { get; } = new();

    public ClientSettingsData Settings { get; private set; } = new();

    /// <summary>Names for opponents that the game makes up; none when there are no such names.</summary>
    public string[]? BotNames { get; private set; }

    public SystemDataProvider SystemDataProvider { get; private set; }

    /// <summary>The game connects to this lobby from now on.</summary>
    public void ChooseLobby(string address) => (Settings.enableRemoteServer, Settings.remoteAddress) = (true, [address]);

    /// <summary>It takes a while and needs nobody else, so whoever knows that the rules will want it calls this early.</summary>
    public void BeginReadingGameData() => gameData ??= ReadGameDataAsync();

    /// <summary>Hands the static game data to the rules.</summary>
    public async Task CreateLocalDBAsync()
    {
        if (Product.Settings is { NicknamesKey: { Length: > 0 } key } product)
            DataProtection.Init(Convert.FromBase64String(key), Convert.FromBase64String(product.NicknamesVector));
        BeginReadingGameData();
        if (await gameData! is { } data)
            Server.S.LoadStaticData(data);
        else
            Log.LogError($"Cannot load game data resource '{GameDataResource}'");
        if (Resources.Load<byte[]>(RemoteDataResource) is { } remoteData)
            Server.S.LoadDefaultRemoteData(remoteData, isAtHome: !Settings.enableRemoteServer);
    }

    /// <summary>Finds out who may stand against whom.</summary>
    public void PrepareMappingData()
    {
        var creatures = StaticData.S.FilteredCreaturesByArenaModifier(null).ToArray();
        foreach (BaseCreatureMappingParameters mapping in new BaseCreatureMappingParameters[]
            { ArenaBattleParameters, DuelsBattleParameters, GladiatorArenaBattleParameters, MineShaftsBattleParameters, ChaosDungeonBattleParameters })
            mapping.PrepareMappingData(creatures);
    }

    /// <summary>Loads what every screen asks for, so that none has to wait for it.</summary>
    public async Task PreloadDataAsync()
    {
        foreach (var data in StaticData.S.Resources.Values)
        {
            if (LoadParameters(data.Type) is { } found)
                found.Data = data;
            else
                Log.LogError($"Cannot load resource parameters for {data}");
        }

        foreach (var data in StaticData.S.CreatureRarities.Values)
        {
            if (LoadParameters(data.Type) is { } found)
                found.Data = data;
            else
                Log.LogError($"Cannot load resource parameters for {data}");
        }

        await ProgressIndicator.StepAsync(1, "Preload: resources");
        foreach (var creature in StaticData.S.Creatures.Values.ToArray())
            LoadParameters(creature);
        await ProgressIndicator.StepAsync(6, "Preload: creatures");
    }

    /// <summary>Finds out how large all pictures are, so that no window has to look it up when it is opened.</summary>
    public static async Task MeasurePicturesAsync()
    {
        var resources = Engine.Resources;
        foreach (string name in resources.NamesOf<Texture>().ToArray())
        {
            await resources.LoadAsync<Sprite>(name);
            await resources.LoadAsync<Texture>(name);
        }
    }

    protected override void OnStart() => GameManager.S?.OnPlayerLoggedIn += S_OnPlayerLoggedIn;

    protected override void OnDestroy()
    {
        GameManager.S?.OnPlayerLoggedIn -= S_OnPlayerLoggedIn;
        base.OnDestroy();
    }

    private async Task<GameDataFile?> ReadGameDataAsync() =>
        await Resources.LoadAsync<byte[]>(GameDataResource) is { } file ? await MainThread.Current.RunAside(() => new GameDataFile(file)) : null;

    private void PrepareStart()
    {
        if (Resources.Load<string>(ClientSettingsResource) is { } settings)
            Settings = JsonConvert.DeserializeObject<ClientSettingsData>(settings) ?? Settings;
        if (Lobby.Value is { } address)
            ChooseLobby(address);
        SystemDataProvider = new SystemDataProvider();
        if (ClientSettings.CatchControlsMode.Value == ClientSettings.CatchMode.RotatingControls)
            ClientSettings.CatchControlsMode.Value = ClientSettings.CatchMode.Joystick;
        if (Resources.Has<byte[]>(NamesResource) && Resources.Load<byte[]>(NamesResource) is { } names)
            BotNames = Encoding.UTF8.GetString(names).Split(['\n', '\r'], StringSplitOptions.RemoveEmptyEntries) is { Length: > 0 } found ? found : null;
    }

    private void S_OnPlayerLoggedIn()
    {
        var player = ClientProfile.S;
        if (ClientSettings.PlayerId.Value != player.PlayerId)
        {
            ClientSettings.ClearProfileValues();
            ClientSettings.PlayerId.Value = player.PlayerId;
        }

        if (player.Tutorial.IsTutorialCompleted)
            return;

        // Whoever is that far needs no first steps.
        bool hasTeam = Client.S.Profile.GetTeamByType(BattleTeamType.Arena)?.Count(x => x > 0) > 2;
        bool hasCollection = player.Collection.Creatures.Count(x => x.CollectionState == CreatureCollectionState.Collected) >= 3;
        if (player.Progress.Level <= 2 && !hasTeam && !hasCollection)
            return;
        Log.Log("SetTutorialStep to Completed due to profile conditions");
        Client.S.Profile.SetTutorialStep(TutorialStep.Completed);
    }
}
