using System.Diagnostics;
using System.Globalization;
using System.Reflection;
using Newtonsoft.Json;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>Puts the static game data together from authored files, one table a file, with all its derived values.</summary>
public static class StaticDataJson
{
    private const string TypeCommentStart = "//@[";

    // A misspelt member would silently stay 0.
    private static readonly JsonSerializerSettings Strict = new() { MissingMemberHandling = MissingMemberHandling.Error };

    private static readonly LogCat Log = new("Server");

    // The one table of an abstract class, which is not known by itself.
    static StaticDataJson() => Types.RegisterType(typeof(ShopItemData));

    public static FullClientData LoadFromJSON(JsonFileEntry[] files)
    {
        var watch = Stopwatch.StartNew();
        foreach (var file in files)
            ReadType(file);

        var data = new FullClientData();
        data.Settings = ReadSingle(files, data.Settings);
        data.SituationalOffersSettings = ReadSingle(files, data.SituationalOffersSettings);
        data.MapPointsOfInterestSettings = ReadSingle(files, data.MapPointsOfInterestSettings);
        data.CreatureStarRatingPresetsSettings = ReadSingle(files, data.CreatureStarRatingPresetsSettings);
        data.MapPointsOfInterestSettings.CalculateValues(data);
        data.CreatureStarRatingPresetsSettings.CalculateValues(data);
        foreach (var file in files)
        {
            if (!IsSingle(file.Type!))
                Guard(file, () => new StaticDataTable(data, file.Type!).Add(ReadRecords(file, data)));
        }

        SumExperience(data.PlayerLevels);
        foreach (var creature in data.Creatures.Values)
            LogEmptyAbilities(creature);
        Log.Log($"Data loaded in {watch.Elapsed.TotalSeconds:0.000} sec");
        return data;
    }

    private static void ReadType(JsonFileEntry file)
    {
        try
        {
            int end = file.Json.IndexOf(']', StringComparison.Ordinal);
            if (!file.Json.StartsWith(TypeCommentStart, StringComparison.Ordinal) || end <= 9)
                throw new FormatException($"The first line must name the records' class: {TypeCommentStart}full name of the record class]");
            file.Type = Types.GetExistingType(file.Json[TypeCommentStart.Length..end].Trim());
        }
        catch (Exception ex)
        {
            throw new InvalidDataException($"File {file.FileName}: {ex.Message}", ex);
        }
    }

    private static bool IsSingle(Type type) =>
        type == typeof(SettingsData) || type == typeof(SituationalOffersSettings)
        || type == typeof(PointsOfterestSettings) || type == typeof(CreatureStarRatingPresetsSettings);

    /// <summary>The last file of a class holds; without one the defaults stay.</summary>
    private static T ReadSingle<T>(JsonFileEntry[] files, T defaults)
        where T : class
    {
        var result = defaults;
        if (Array.FindLast(files, x => x.Type == typeof(T)) is { } file)
            Guard(file, () => result = JsonConvert.DeserializeObject<T>(file.Json, Strict) ?? throw new FormatException("The file is empty"));
        return result;
    }

    private static Array ReadRecords(JsonFileEntry file, FullClientData data)
    {
        var records = (Array?)JsonConvert.DeserializeObject(file.Json, file.Type!.MakeArrayType(), Strict) ?? throw new FormatException("The file is empty");
        foreach (var record in records.OfType<ICalculatedValuesHolder>())
            record.CalculateValues(data);
        foreach (var property in file.Type.GetProperties())
        {
            if (property.GetCustomAttribute<AutoIncrementAttribute>() is not { } numbers)
                continue;
            for (int i = 0; i < records.Length; i++)
            {
                object number = Convert.ChangeType(numbers.StartValue + (i * numbers.Step), property.PropertyType, CultureInfo.InvariantCulture);
                property.SetValue(records.GetValue(i), number);
            }
        }

        return records;
    }

    private static void Guard(JsonFileEntry file, Action load)
    {
        try
        {
            load();
        }
        catch (Exception ex)
        {
            throw new InvalidDataException($"Error loading JSON from '{file.FileName}': {ex.Message}", ex);
        }
    }

    private static void SumExperience(PlayerLevelData[] levels)
    {
        int total = 0;
        foreach (var level in levels)
            level.NeedExpTotal = total += level.NeedExp;
    }

    private static void LogEmptyAbilities(CreatureData creature)
    {
        LogIfEmpty(creature.BasicAbility, nameof(creature.BasicAbility));
        LogIfEmpty(creature.AdditionalAbility, nameof(creature.AdditionalAbility));
        LogIfEmpty(creature.UltimateAbility, nameof(creature.UltimateAbility));

        void LogIfEmpty(CreatureAbilityData? ability, string name)
        {
            if (ability is { Effects.Length: 0 })
                Log.LogError($"{creature}: {name} has no logic effects!");
        }
    }
}
