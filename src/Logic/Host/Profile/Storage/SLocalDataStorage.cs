using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>
/// The whole text of a profile file. Classes that begin with S are its records: their members' names are the file's keys, in this order.
/// </summary>
public sealed class SLocalDataStorage
{
    /// <summary>The build that wrote it.</summary>
    public int BuildVersion { get; set; }

    public SProfileFullInfo? Profile { get; set; }

    public static SLocalDataStorage FromClientInfo(ProfileFullInfo info) => new()
    {
        BuildVersion = Server.S.SystemData.BuildVersion,
        Profile = SProfileFullInfo.FromClientInfo(info),
    };

    public ProfileFullInfo ToClientInfo()
    {
        var info = (Profile ?? throw new InvalidDataException("The profile is missing")).ToClientInfo();
        info.BuildVersion = BuildVersion;
        return info;
    }
}
