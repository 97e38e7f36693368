using System.Globalization;
using RuvAzor.Data;
using RuvAzor.Host;
using RuvAzor.Rules;

namespace OrvikClient.Logic;

/// <content>Decides whose profile is played when there are two: the one on this device, or the lobby's. The other one is kept as a file.</content>
public sealed partial class ConnectionManager
{
    /// <summary>Stands before the lobby's profile that the player has turned down. It is settled only when the disk has taken a copy.</summary>
    private const string TurnedDown = "turned down ";

    /// <summary>
    /// What <see cref="ISystemDataProvider.SettledLobbyProfile"/> holds: the lobby's profile, and when the one here was saved that leaves it behind.
    /// At home that stays as it is: nothing is kept there, and what a lobby has waits for the player's return.
    /// </summary>
    public string Settle(long player, ProfilePackedInfo inLobby, long savedHere) => isAtHome
        ? Client.S.SystemData.SettledLobbyProfile
        : NameOf(player, inLobby) + savedHere.ToString(CultureInfo.InvariantCulture);

    private static string NameOf(long player, ProfilePackedInfo inLobby) =>
        string.Create(CultureInfo.InvariantCulture, $"{player} {inLobby.UpdateTimeUTC} ");

    /// <summary>An older file has left nothing behind. The game begins with it where newer ones are damaged, or the disk didn't take them.</summary>
    private static void UnsettleWhenOlder(ProfilePackedInfo local)
    {
        var system = Client.S.SystemData;
        if (long.TryParse(system.SettledLobbyProfile.Split(' ')[^1], CultureInfo.InvariantCulture, out long saved) && local.UpdateTimeUTC < saved)
            system.SettledLobbyProfile = "";
    }

    /// <summary>True for this device's profile, false for the lobby's; none when that has to wait for the next start.</summary>
    private async Task<bool?> IsLocalPlayedAsync(
        ProfilePackedInfo local, ProfilePackedInfo remote, ILocalServerConnection localServer, ILobbyRequestObserver observer, CancellationToken ct)
    {
        var system = Client.S.SystemData;
        var (localInfo, remoteInfo) = (localServer.ToProfileComparisonInfo(local), localServer.ToProfileComparisonInfo(remote));
        string name = NameOf(localInfo.PlayerId, remote);
        if (system.SettledLobbyProfile.StartsWith(name, StringComparison.Ordinal))
            return true;

        // No profile is from the future: a clock was ahead when it was saved.
        bool isFromWrongClock = remote.UpdateTimeUTC > GameplayTime.UtcTicks + TimeSpan.TicksPerMinute;
        bool isLocalLater = IsPlaying || local.UpdateTimeUTC >= remote.UpdateTimeUTC || isFromWrongClock;
        bool wasAsked = observer.UserAlreadySelectedProfile;
        bool isLocal = system.SettledLobbyProfile.StartsWith(TurnedDown + name, StringComparison.Ordinal)
            || IsLocalGoodEnough(localInfo, remoteInfo, isLocalLater, remote.WasTutorialCompleted, wasAsked);
        if (!isLocal && IsPlaying)
        {
            // He may come farther here than there before the next start.
            ProfileSerialization.KeepCopy(remote);
            Log.LogWarning("User must select profile but game already is running - stopping reconnect until next app run.");
            return null;
        }

        string settled = Settle(localInfo.PlayerId, remote, local.UpdateTimeUTC);

        // He chooses once. Later on he goes on from where he has come farther.
        if (!isLocal && !wasAsked)
        {
            var selected = await observer.SelectProfileAsync(
                localServer.ToProfileSelectInfo(local), localServer.ToProfileSelectInfo(remote), remote.Id).WaitAsync(ct);
            isLocal = selected == ProfileSelectResult.LocalProfile;
            if (isLocal)
                system.SettledLobbyProfile = TurnedDown + settled;
            Log.Log($"User selected: {isLocal}");
        }

        bool isKept = ProfileSerialization.KeepCopy(isLocal ? remote : local);
        if (!isLocal)
            return false;

        // The lobby may hear of it only later.
        RequireCopy(isKept);
        system.SettledLobbyProfile = settled;
        return true;
    }

    /// <summary>The lobby's profile is overwritten only when it is safe here.</summary>
    private static void RequireCopy(bool isKept)
    {
        if (!isKept)
            throw new NetworkErrorException(NetworkResult.NetTransportError, "The disk doesn't take the lobby's profile");
    }

    /// <summary>Little is lost when the lobby's profile gives way; otherwise only the player can tell which one he wants.</summary>
    private static bool IsLocalGoodEnough(
        ProfileComparisonInfo local, ProfileComparisonInfo remote, bool isLocalLater, bool wasTutorialCompleted, bool wasAsked)
    {
        Log.Log($">>> Local profile info: {local}");
        Log.Log($">>> Remote profile info: {remote}");

        // Nobody loses experience. Whoever had to begin anew here has a profile of another player.
        bool isSamePlayer = local.PlayerId == remote.PlayerId;
        int lead = local.ResourcesMap.GetValueOrDefault(ResourceType.Exp).CompareTo(remote.ResourcesMap.GetValueOrDefault(ResourceType.Exp));
        string? reason = true switch
        {
            _ when isSamePlayer && isLocalLater && lead >= 0 => "The player has come as far in the local profile, and played it last",
            _ when !wasTutorialCompleted => "Tutorial is not completed in remote profile, so it won't be used",
            _ when wasAsked && (lead > 0 || (lead == 0 && !isSamePlayer)) => "Loading local profile, because profile selection window was already shown",
            _ when local.Equals(remote) => "Profiles have same resources - using local profile",
            _ => null,
        };
        if (reason != null)
            Log.Log($">>> {reason}");
        return reason != null;
    }
}
