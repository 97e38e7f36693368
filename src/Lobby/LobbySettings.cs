namespace RuvAzor.Lobby;

/// <summary>What whoever runs a lobby can set: in <c>appsettings.json</c>, by an environment variable or behind the command.</summary>
public sealed class LobbySettings
{
    /// <summary>Where it listens.</summary>
    public string Urls { get; set; } = "http://127.0.0.1:5001";

    /// <summary>Where its own database is.</summary>
    public string DataFolder { get; set; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "RuvAzor", "lobby");

    /// <summary>The connection string of a PostgreSQL database that takes the place of the own one.</summary>
    public string Database { get; set; } = "";

    /// <summary>Where the files with the game data are.</summary>
    public string GameDataFolder { get; set; } = AppContext.BaseDirectory;

    /// <summary>What the discovery document tells, the best address first.</summary>
    public string[] Addresses { get; set; } = [];

    /// <summary>The proxies it stands behind. They speak TLS, and what they say of a caller's address is believed.</summary>
    public string[] Proxies { get; set; } = [];

    /// <summary>Games older than this are asked to update.</summary>
    public string LeastClientVersion { get; set; } = "";

    /// <summary>Turns everybody away for a while.</summary>
    public bool Maintenance { get; set; }

    /// <summary>A season in which fewer players were ranked gives no prizes: nobody wins for being alone.</summary>
    public int LeastRanked { get; set; } = 3;

    /// <summary>Lets developers see how opponents are chosen, and with it more of other players than a player should.</summary>
    public bool DeveloperReports { get; set; }

    /// <summary>How much one session may ask in ten seconds; a game asks a few times a minute.</summary>
    public int RequestsPerSession { get; set; } = 200;

    /// <summary>How many may log in or fail to in ten seconds from one address.</summary>
    public int LoginsPerAddress { get; set; } = 200;

    /// <summary>How many may play for the first time in an hour from one address.</summary>
    public int NewPlayersPerAddress { get; set; } = 100;

    /// <summary>How much one player can do for the common event in an hour. What he brings beyond that counts later.</summary>
    public int EventPointsPerHour { get; set; } = 60;
}
