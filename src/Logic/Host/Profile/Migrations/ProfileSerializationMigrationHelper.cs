using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>Changes packed profiles without playing them.</summary>
public static class ProfileSerializationMigrationHelper
{
    public static bool IsTutorialCompleted(byte[] clientData) =>
        ProfilePackedDataHelper.Deserialize<SLocalDataStorage>(clientData)?.Profile?.Tutorial?.TutorialStep == TutorialStep.Completed;

    /// <summary>Gives the creatures the levels of today. False when the profile needs no change; the data then stay as they are.</summary>
    public static bool ConvertProfile_V2(ref byte[] teamData, ref byte[] clientData)
    {
        var storage = Unpack(clientData);
        int times = (StaticData.S.Settings.MigrationTable ?? [])
            .Count(x => x.MinVersion >= storage.BuildVersion && x.Command == MigrationCommand.MigrateCreaturesV2);
        var creatures = storage.Profile?.Collection?.Creatures ?? [];
        if (times == 0 || creatures.Length == 0)
            return false;

        for (int i = 0; i < times; i++)
            Rescale(creatures);
        var packed = storage.ToRemote(checkNickname: false);
        teamData = packed.TeamData!;
        clientData = packed.ClientData!;
        return true;
    }

    /// <summary>False, and nothing changed, when the profile lacks one of the resources.</summary>
    public static bool ChangeProfileResources(List<MigrationResourceData> resourcesList, ref byte[] clientData)
    {
        var storage = Unpack(clientData);
        if (!resourcesList.TrueForAll(x => ChangeProfileResource(storage, x)))
            return false;
        clientData = storage.ToRemote(checkNickname: false).ClientData!;
        return true;
    }

    private static bool ChangeProfileResource(SLocalDataStorage storage, MigrationResourceData data)
    {
        var held = Array.Find(storage.Profile?.Progress?.ResourcesV2 ?? [], x => x.Type == data.Type);
        if (held == null)
            return false;
        held.Amount = data.OverrideValue ? data.Amount : held.Amount + data.Amount;
        return true;
    }

    private static void Rescale(SCollectedCreatureInfo[] creatures)
    {
        foreach (var creature in creatures)
        {
            if (creature.CState != CreatureCollectionState.Collected || !creature.DataRef.NeedsLevelsV2(out var species))
                continue;
            creature.Level = species.ToLevelV2(creature.Level);
            species.ToLevelsV2(creature.Abilities ?? []);
        }
    }

    private static SLocalDataStorage Unpack(byte[] clientData) =>
        ProfilePackedDataHelper.Deserialize<SLocalDataStorage>(clientData) ?? throw new InvalidDataException("The profile's data are empty");
}
