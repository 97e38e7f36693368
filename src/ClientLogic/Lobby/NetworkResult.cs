namespace OrvikClient.Logic;

/// <summary>How a connection or a request to the lobby ended. From 1001 on the lobby itself says so.</summary>
public enum NetworkResult
{
    NotSet = 0,
    OK = 1,
    InvalidState = 100,
    Disconnected = 101,
    NetTransportError = 201,
    UnknownError = 401,
    PlayerIdNeeded = 1001,
    CannotRestoreConnection = 1002,
    ConnectionTimeout = 1003,
    NeedUpdateClient = 1004,
    NoProfileFound = 1005,
    LoginFailed = 1006,
    UserBanned = 1007,
    GameDataUpdated = 1008,
    AnotherSessionConnected = 1009,
    ProfileDuplication = 1010,
    MaintenanceMode = 1011,
}
