using LibCore.Running;
using Newtonsoft.Json;

namespace OrvikClient.App;

/// <summary>
/// A value under a key of the player's preferences. It is read when it is first needed and written whenever it changes. Numbers, switches and
/// texts stand there as they are, everything else as JSON.
/// </summary>
public sealed class StoredValue<T>(string keyName, T defaultValue, bool clearOnProfileChanged) : IStoredValue
{
    private static readonly bool HasOwnEquality = typeof(T).IsValueType || typeof(T) == typeof(string);

    private readonly PerGame<Memory> memory = new(() => new Memory());

    public bool ClearOnProfileChanged => clearOnProfileChanged;

    public T Value
    {
        get
        {
            if (!memory.Value.IsLoaded)
                LoadValue();
            return memory.Value.Value;
        }
        set
        {
            var known = memory.Value;
            if (known.IsLoaded && HasOwnEquality && EqualityComparer<T>.Default.Equals(known.Value, value))
                return;
            (known.IsLoaded, known.Value) = (true, value);
            try
            {
                Save(value);
            }
            catch (JsonException ex)
            {
                DebugEx.DefaultLog.LogError($"Error saving prefs '{keyName}': {ex.Message}");
            }
        }
    }

    private static Preferences Preferences => Engine.Current.Preferences;

    public void LoadValue()
    {
        var known = memory.Value;
        known.IsLoaded = true;
        try
        {
            known.Value = Load();
        }
        catch (JsonException ex)
        {
            DebugEx.DefaultLog.LogError($"Error loading prefs '{keyName}': {ex.Message}");
            known.Value = defaultValue;
        }
    }

    public void Clear()
    {
        memory.Value = new Memory();
        Preferences.Delete(keyName);
    }

    private T Load()
    {
        switch (defaultValue)
        {
            case bool missing:
                return (T)(object)(Preferences.GetInt(keyName, missing ? 1 : 0) == 1);
            case int missing:
                return (T)(object)Preferences.GetInt(keyName, missing);
            case Enum missing:
                return (T)Enum.ToObject(typeof(T), Preferences.GetInt(keyName, Convert.ToInt32(missing, null)));
            case float missing:
                return (T)(object)Preferences.GetFloat(keyName, missing);
            case string missing:
                return (T)(object)Preferences.GetString(keyName, missing);
            default:
                string json = Preferences.GetString(keyName);
                return json.Length == 0 ? defaultValue : JsonConvert.DeserializeObject<T>(json)!;
        }
    }

    private void Save(T value)
    {
        switch (value)
        {
            case bool flag:
                Preferences.Set(keyName, flag ? 1 : 0);
                break;
            case int or Enum:
                Preferences.Set(keyName, Convert.ToInt32(value, null));
                break;
            case float number:
                Preferences.Set(keyName, number);
                break;
            case string text:
                Preferences.Set(keyName, text);
                break;
            default:
                Preferences.Set(keyName, value == null ? "" : JsonConvert.SerializeObject(value));
                break;
        }
    }

    private sealed class Memory
    {
        public bool IsLoaded { get; set; }

        public T Value { get; set; } = default!;
    }
}
