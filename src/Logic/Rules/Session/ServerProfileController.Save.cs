using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public string DebugExportProfile(ProfilePackedInfo p) => throw new NotImplementedException();

    public ProfileSelectInfo ToProfileSelectInfo(ProfilePackedInfo p) => throw new NotImplementedException();

    public ProfileComparisonInfo ToProfileComparisonInfo(ProfilePackedInfo p) => throw new NotImplementedException();

    public ProfilePackedInfo? LoadLocalProfile() => throw new NotImplementedException();

    public ProfilePackedInfo CreateLocalProfile(bool save) => throw new NotImplementedException();

    public ProfileFullInfo InitFromRemoteProfile(ProfilePackedInfo info, bool autoCreateNew) => throw new NotImplementedException();

    public ProfilePackedInfo? TrySaveProfile(
        bool force, out bool wasRankingDataChanged, out bool wasDuelistDataChanged, out bool wasGladiatorArenaDataChanged) =>
        throw new NotImplementedException();

    public bool RemoveSavedProfiles() => throw new NotImplementedException();
}
