using LibCore.Running;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>
/// The live profile. The rules read and change its parts in place, mark it unsaved and announce what they changed.
/// </summary>
public sealed partial class ServerProfile
{
    private static readonly PerGame<ServerProfile?> Instance = new(() => null);

    private static readonly PerGame<long> ServerPlayer = new(() => 0);

    private static readonly LogCat Log = new("ServerProfile");

    private ServerProfile()
    {
    }

    public static ServerProfile S
    {
        get => Instance.Value!;
        set => Instance.Value = value;
    }

    /// <summary>The player's id at the lobby; 0 until it is known.</summary>
    public static long RemoteServerPlayedId => ServerPlayer.Value;

    public long Id => Base.PlayerId;

    public ProfileBase Base { get; set; } = new();

    public ProfileProgress Progress { get; set; } = new();

    public ProfileTutorial Tutorial { get; set; } = new();

    public ProfileCollection Collection { get; set; } = new();

    public ProfileItems Items { get; set; } = new();

    public ProfileShop Shop { get; set; } = new();

    public ProfileQuests Quests { get; set; } = new();

    public ProfileContracts Contracts { get; set; } = new();

    public ProfileCampaign Campaign { get; set; } = new();

    public ProfileArena Arena { get; set; } = new();

    public ServerPlayerProfileRankingData LastKnownRankingData { get; } = new();

    public ServerPlayerProfileDuelistData LastKnownDuelistData { get; } = new();

    public ServerPlayerProfileGladiatorArenaData LastKnownGladiatorArenaData { get; } = new();

    /// <summary>Absent before the first position is known.</summary>
    public GeoCoordinates? LastKnownPosition => Server.S.SystemData.LastPlayerPosition;

    /// <summary>True when something changed since the last save.</summary>
    public bool HasUnsavedChanges { get; set; }

    public static void Create()
    {
        DebugEx.Assert(S == null);
        Instance.Value = new ServerProfile();
    }

    public static void Destroy() => Instance.Value = null;

    public static void SetRemoterServerPlayerId(long playerId) => ServerPlayer.Value = playerId;

    public int GetResource(ResourceType res) => Progress.GetResource(res);

    /// <summary>The caller marks the profile unsaved.</summary>
    public int ChangeResource(ResourceType res, int delta) => Progress.ChangeResource(res, delta);

    /// <summary>The chosen parts themselves, not copies.</summary>
    public ProfileFullInfo ExportClientProfile(ProfileUpdateFlags parts) => new()
    {
        ServerPlayerId = RemoteServerPlayedId,
        Base = parts.HasFlag(ProfileUpdateFlags.Base) ? Base : null,
        Tutorial = parts.HasFlag(ProfileUpdateFlags.Tutorial) ? Tutorial : null,
        Progress = parts.HasFlag(ProfileUpdateFlags.Progress) ? Progress : null,
        Collection = parts.HasFlag(ProfileUpdateFlags.Collection) ? Collection : null,
        Items = parts.HasFlag(ProfileUpdateFlags.Items) ? Items : null,
        Shop = parts.HasFlag(ProfileUpdateFlags.ShopItems) ? Shop : null,
        Quests = parts.HasFlag(ProfileUpdateFlags.Quests) ? Quests : null,
        Campaign = parts.HasFlag(ProfileUpdateFlags.Campaign) ? Campaign : null,
        Contracts = parts.HasFlag(ProfileUpdateFlags.Contracts) ? Contracts : null,
        Arena = parts.HasFlag(ProfileUpdateFlags.Arena) ? Arena : null,
    };
}
