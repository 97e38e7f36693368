using System.Diagnostics;
using LibCore.Running;
using LibCore.Serialization;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The game's texts in the language of the player.</summary>
public static class Localizer
{
    private const string EmptyKey = "ui_empty";

    private static readonly PerGame<Texts> Own = new(() => new Texts());

    private static readonly LogCat Log = new("Localizer");

    /// <summary>Raised when texts were loaded or another language was chosen.</summary>
    public static event Action OnLanguageChanged
    {
        add => Own.Value.LanguageChanged += value;
        remove => Own.Value.LanguageChanged -= value;
    }

    public static bool IsInitialized => Own.Value.IsInitialized;

    /// <summary>False also when they could not be read.</summary>
    public static bool HasTexts => Own.Value.SimpleKeys.Count > 0;

    public static LocLanguage Lang => Own.Value.Lang;

    /// <summary>Takes the texts' resource. A broken one is only logged: the game then shows its keys.</summary>
    public static void Init(byte[]? dataFile, bool forceReload)
    {
        var texts = Own.Value;
        if (texts.IsInitialized && !forceReload)
            return;
        texts.IsInitialized = true;
        try
        {
            var watch = Stopwatch.StartNew();
            Log.Log("Loading Localization Data...");
            var storage = FastSerializer.DeserializeStatic<LocDataStorage>(dataFile ?? [])
                ?? throw new InvalidDataException("LocDataStorage loading error");
            texts.SimpleKeys = storage.SimpleKeys.ToDictionary(x => x.key, StringComparer.InvariantCultureIgnoreCase);
            texts.Entities = storage.Entities.ToDictionary(x => x.key);
            Log.Log($"Localization loaded in {watch.Elapsed.TotalSeconds:0.000} sec");
        }
        catch (Exception ex)
        {
            Log.LogError("Error loading localization");
            Log.LogError(ex);
        }

        texts.RaiseLanguageChanged();
    }

    public static void SetLanguage(LocLanguage language)
    {
        var texts = Own.Value;
        if (texts.Lang == language)
            return;
        texts.Lang = language;
        texts.RaiseLanguageChanged();
    }

    /// <summary>The key between question marks when it has no text.</summary>
    public static string Get(LocKey locKey, params TagReplacement[]? tags)
    {
        string key = locKey.key?.Trim() ?? "";
        var texts = Own.Value;
        if (!texts.IsInitialized || key is "" or EmptyKey)
            return "";
        return texts.SimpleKeys.GetValueOrDefault(key)?.Get(texts.Lang, tags) ?? $"?{key}?";
    }

    /// <summary>The texts of one record of the game data.</summary>
    public static EntityLocEntry? Get(LocCategory entity, long dataRef) => GetEntity(EntityLocEntry.MakeKey(entity, dataRef));

    public static EntityLocEntry? Get(LocCategory entity, string dataRef) => GetEntity(EntityLocEntry.MakeKey(entity, dataRef));

    public static EntityLocEntry? Get(LocCategory entity, long dataRef, long subDataRef) =>
        GetEntity(EntityLocEntry.MakeKey(entity, dataRef, subDataRef));

    public static string Get(this EntityLocEntry entry, string? locKey, params TagReplacement[]? tags) => entry.Get(Lang, locKey, tags);

    public static string Get(this EntityLocEntry entry, EntityLocType t, params TagReplacement[]? tags) => entry.Get(Lang, t, tags);

    private static EntityLocEntry? GetEntity(string key) => Own.Value.Entities.GetValueOrDefault(key);

    private sealed class Texts
    {
        public event Action? LanguageChanged;

        public bool IsInitialized { get; set; }

        public LocLanguage Lang { get; set; }

        public Dictionary<string, LocEntry> SimpleKeys { get; set; } = [];

        public Dictionary<string, EntityLocEntry> Entities { get; set; } = [];

        public void RaiseLanguageChanged() => LanguageChanged.TellEach();
    }
}
