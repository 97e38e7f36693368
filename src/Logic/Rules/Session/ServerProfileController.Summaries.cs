using Newtonsoft.Json;
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public string DebugExportProfile(ProfilePackedInfo p) =>
        CryptographyUtils.DEFAULT_ENCODING.GetString(ProfilePackedDataHelper.ToText(ProfileSerialization.LoadInternal(p), Formatting.Indented));

    public ProfileSelectInfo ToProfileSelectInfo(ProfilePackedInfo p)
    {
        var profile = Unpack(p);
        return new ProfileSelectInfo
        {
            Nickname = DataProtection.Decrypt(p.Nickname) ?? "",
            Level = p.Level,
            ChangeDateUTC = new DateTime(p.UpdateTimeUTC, DateTimeKind.Utc),
            CollectedCreatureInstancesCount = CountCreatures(profile),
            HardCurrency = Array.Find(profile.Progress?.ResourcesV2 ?? [], x => x.Type == ResourceType.HardCurrency)?.Amount ?? 0,
        };
    }

    public ProfileComparisonInfo ToProfileComparisonInfo(ProfilePackedInfo p)
    {
        var profile = Unpack(p);
        var info = new ProfileComparisonInfo
        {
            PlayerId = profile.Base?.PlayerId ?? 0,
            PlayerLevel = p.Level,
            CollectedCreatureInstancesCount = CountCreatures(profile),
            ResourcesMap = (profile.Progress?.ResourcesV2 ?? []).ToDictionary(x => x.Type, x => x.Amount),
        };
        if (profile.Base?.LastIncubationEggTypeId is { } eggId && StaticData.S.GetEggResourceType(eggId) is { } egg)
        {
            info.WasIncubatedEggAddedToResources = true;
            info.ResourcesMap[egg] = info.ResourcesMap.GetValueOrDefault(egg) + 1;
        }

        return info;
    }

    private static SProfileFullInfo_SelectInfo Unpack(ProfilePackedInfo p) =>
        ProfilePackedDataHelper.Deserialize<SLocalDataStorage_SelectInfo>(p.ClientData)?.Profile
        ?? throw new InvalidDataException("Cannot load ClientData from remoteData");

    private static int CountCreatures(SProfileFullInfo_SelectInfo profile) => (profile.Collection?.Creatures ?? [])
        .Where(x => x.CState == CreatureCollectionState.Collected)
        .Sum(x => Math.Max(x.Count, 1));
}
