namespace RuvAzor.Data;

public enum ConnectionFailedReason
{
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
