using System.Globalization;
using System.Text;
using LibCore.Files;
using LibCore.Running;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace SceneEngine;

/// <summary>
/// Small values that outlive the game, by exact name: whole numbers, fractions and texts. Changes are written by themselves, those of
/// one frame together. What the disk doesn't take is tried again until it does.
/// </summary>
public sealed class Preferences
{
    private static readonly TimeSpan RetryPause = TimeSpan.FromSeconds(1);

    private readonly string? path;
    private readonly Dictionary<string, JToken> values = new(StringComparer.Ordinal);
    private readonly Lock writing = new();
    private int version;
    private int savedVersion;
    private int writtenVersion;
    private bool hasFailed;

    /// <summary>Reads the file; without a path nothing is kept beyond the game.</summary>
    public Preferences(string? path = null)
    {
        this.path = path;
        if (path != null && SafeFile.TryRead(path, Parse, out var stored))
        {
            foreach (var (name, value) in stored!)
                values[name] = value!;
        }
    }

    public bool Has(string name) => values.ContainsKey(name);

    public int GetInt(string name, int missing = 0) => Read(name, missing, x => x.Value<int>());

    public float GetFloat(string name, float missing = 0) => Read(name, missing, x => x.Value<float>());

    public string GetString(string name, string missing = "") => Read(name, missing, x => x.Value<string>() ?? missing);

    public void Set(string name, long value) => Store(name, value);

    public void Set(string name, float value) => Store(name, value);

    public void Set(string name, string value) => Store(name, value);

    public void Delete(string name)
    {
        if (values.Remove(name))
            version++;
    }

    public void DeleteAll()
    {
        values.Clear();
        version++;
    }

    /// <summary>Hands the changes since the last call to a worker, which writes them in order.</summary>
    internal void SaveChanges()
    {
        if (path == null || savedVersion == version)
            return;
        savedVersion = version;
        _ = WriteAsideAsync(ToBytes(), version);
    }

    /// <summary>Writes what is left at the end of the game, before returning.</summary>
    internal void SaveNow()
    {
        if (path != null)
            TryWrite(ToBytes(), version);
    }

    private static JObject Parse(byte[] bytes)
    {
        // Some editors put a mark before what they save. A text that looks like a date stays a text.
        using var reader = new JsonTextReader(new StreamReader(new MemoryStream(bytes))) { DateParseHandling = DateParseHandling.None };
        return JObject.Load(reader);
    }

    private T Read<T>(string name, T missing, Func<JToken, T> read)
    {
        if (!values.TryGetValue(name, out var value))
            return missing;
        try
        {
            return read(value);
        }
        catch (Exception ex) when (ex is FormatException or OverflowException or InvalidCastException)
        {
            Engine.Log.LogWarning($"preference '{name}' is no {typeof(T).Name}: {value.ToString(Formatting.None)}");
            return missing;
        }
    }

    private void Store(string name, JToken value)
    {
        if (values.TryGetValue(name, out var old) && JToken.DeepEquals(old, value))
            return;
        values[name] = value;
        version++;
    }

    private byte[] ToBytes()
    {
        using var text = new StringWriter(CultureInfo.InvariantCulture);
        using (var writer = new JsonTextWriter(text) { Formatting = Formatting.Indented })
            new JObject(values.OrderBy(x => x.Key, StringComparer.Ordinal).Select(x => new JProperty(x.Key, x.Value))).WriteTo(writer);
        return Encoding.UTF8.GetBytes(text.ToString());
    }

    /// <summary>Gives up when there are newer values, which are written for themselves.</summary>
    private async Task WriteAsideAsync(byte[] bytes, int current)
    {
        while (!await MainThread.Current.RunAside(() => TryWrite(bytes, current)) && current == savedVersion)
            await MainThread.Current.Delay(RetryPause);
    }

    /// <summary>The log tells once why they cannot be written.</summary>
    private bool TryWrite(byte[] bytes, int current)
    {
        lock (writing)
        {
            // A worker that comes late must not put older values back.
            if (current <= writtenVersion)
                return true;
            try
            {
                SafeFile.Write(path!, bytes);
                writtenVersion = current;
                hasFailed = false;
            }
            catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
            {
                if (!hasFailed)
                    Engine.Log.LogError($"preferences cannot be saved: {ex.Message}");
                hasFailed = true;
            }

            return !hasFailed;
        }
    }
}
