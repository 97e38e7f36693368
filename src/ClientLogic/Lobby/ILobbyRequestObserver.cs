using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>What the application shows while the client talks to the lobby.</summary>
public interface ILobbyRequestObserver
{
    /// <summary>The player has chosen between two profiles before, on this device.</summary>
    bool UserAlreadySelectedProfile { get; }

    Task<ProfileSelectResult> SelectProfileAsync(ProfileSelectInfo localProfile, ProfileSelectInfo remoteProfile, long serverPlayerId);

    Task ProcessMaintenanceModeAsync();

    Task CancelInputBlockAsync();

    Task BeforeRequestAsync(OperationType operationType);

    Task AfterRequestAsync(OperationType operationType);
}
