using OrvikClient.Logic;
using RuvAzor.Host;

namespace TestBed;

/// <summary>Stands in for the player while the client talks to a lobby.</summary>
public sealed class TestObserver : ILobbyRequestObserver
{
    public bool UserAlreadySelectedProfile { get; set; }

    /// <summary>What he answers when he must choose.</summary>
    public ProfileSelectResult Choice { get; set; }

    /// <summary>How often he was asked to choose.</summary>
    public int Questions { get; private set; }

    /// <summary>How often he has read that the lobby is in maintenance.</summary>
    public int MaintenanceNotices { get; private set; }

    /// <summary>He waits for the lobby and can do nothing else.</summary>
    public bool IsWaiting { get; private set; }

    /// <summary>Requests that have begun, and those of them that have ended.</summary>
    public (int Begun, int Ended) Requests { get; private set; }

    public Task<ProfileSelectResult> SelectProfileAsync(ProfileSelectInfo localProfile, ProfileSelectInfo remoteProfile, long serverPlayerId)
    {
        Questions++;
        return Task.FromResult(Choice);
    }

    public Task ProcessMaintenanceModeAsync()
    {
        MaintenanceNotices++;
        IsWaiting = true;
        return Task.CompletedTask;
    }

    public Task CancelInputBlockAsync()
    {
        IsWaiting = false;
        return Task.CompletedTask;
    }

    public Task BeforeRequestAsync(OperationType operationType)
    {
        Requests = (Requests.Begun + 1, Requests.Ended);
        return Task.CompletedTask;
    }

    public Task AfterRequestAsync(OperationType operationType)
    {
        Requests = (Requests.Begun, Requests.Ended + 1);
        return Task.CompletedTask;
    }
}
