using System.Globalization;
using LibCore.Running;
using LibCore.Serialization;
using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>
/// The client's own copy of the player's profile, for windows, scenes and formulas to read. The rules' updates replace it part by part;
/// it shares no object with them.
/// </summary>
public sealed class ClientProfile
{
    private static readonly PerGame<ClientProfile?> Instance = new(() => null);

    private ClientProfile()
    {
    }

    public static ClientProfile S => Instance.Value!;

    /// <summary>The player's id at the lobby; 0 until it is known.</summary>
    public long ServerPlayerId { get; set; }

    /// <summary>The layer that the map shows.</summary>
    public MapLayerType CurrentWorld { get; set; }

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

    /// <summary>The amounts of the last update that was queued, applied or not; missing before the first profile.</summary>
    public Dictionary<ResourceType, int>? ActualResources { get; private set; }

    public long PlayerId => Base.PlayerId;

    public bool IsLoggedIn => PlayerId > 0;

    public string LocalizedUserId => ServerPlayerId > 0 ? ServerPlayerId.ToString(CultureInfo.InvariantCulture) : "";

    public static void Create()
    {
        DebugEx.Assert(S == null);
        Instance.Value = new ClientProfile();
    }

    public static void Destroy() => Instance.Value = null;

    /// <summary>Takes over a whole profile.</summary>
    public void Init(ProfileFullInfo data)
    {
        if (data.Progress == null)
            throw new ArgumentException("A profile to play with has all its parts", nameof(data));
        ChangeProfile(data);
        ActualResources = data.Progress.Resources.ToDictionary(x => x.Key, x => x.Value.Amount);
    }

    /// <summary>Takes over copies of the parts that are present; an update without any changes nothing at all.</summary>
    public ProfileUpdateFlags ChangeProfile(ProfileFullInfo data)
    {
        var copy = Serializer.Copy(data)!;
        if (data.Changes == ProfileUpdateFlags.None)
            return ProfileUpdateFlags.None;
        ServerPlayerId = data.ServerPlayerId;
        Base = copy.Base ?? Base;
        Progress = copy.Progress ?? Progress;
        Tutorial = copy.Tutorial ?? Tutorial;
        Collection = copy.Collection ?? Collection;
        Items = copy.Items ?? Items;
        Shop = copy.Shop ?? Shop;
        Quests = copy.Quests ?? Quests;
        Contracts = copy.Contracts ?? Contracts;
        Campaign = copy.Campaign ?? Campaign;
        Arena = copy.Arena ?? Arena;
        return data.Changes;
    }

    public int GetResource(ResourceType res) => Progress.GetResource(res);

    public int ChangeResource(ResourceType res, int delta) => Progress.ChangeResource(res, delta);
}
