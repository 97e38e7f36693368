using System.Text.RegularExpressions;
using Newtonsoft.Json;
using RuvAzor.Data;
using RuvAzor.Host;

namespace ContentTool.GameData;

/// <summary>The authored game data as the game will see it: presets resolved, derived values filled.</summary>
public sealed class AuthoredContent
{
    /// <summary>The folders below <c>content/</c> that it is read from.</summary>
    public const string DataFolder = "gamedata", RemoteDataFile = "remote-game-data.json";

    private readonly JsonFileEntry[] files;

    public AuthoredContent(string contentFolder)
    {
        Folder = contentFolder;
        files =
        [
            .. from path in Directory.EnumerateFiles(Path.Combine(contentFolder, DataFolder), "*.json").Order(StringComparer.Ordinal)
               select new JsonFileEntry { FileName = Path.GetFileName(path), Json = File.ReadAllText(path) },
        ];
        GameDataBindable.Reset();
        Data = StaticDataJson.LoadFromJSON(files);
        RemoteData = JsonConvert.DeserializeObject<GameDataInfo>(File.ReadAllText(Path.Combine(contentFolder, RemoteDataFile)))!;
        GameDataBindable.ResolveAll(new GameTables(Data));
    }

    public string Folder { get; }

    public FullClientData Data { get; }

    /// <summary>What holds until a lobby sends its own.</summary>
    public GameDataInfo RemoteData { get; }

    /// <summary>Everything of a class in the game data, each with the record of a table that it belongs to.</summary>
    public IEnumerable<(object Record, T Item)> FindAll<T>() =>
        from record in RecordWalker.Roots(Data)
        from item in RecordWalker.Inside(record).OfType<T>()
        select (record, item);

    /// <summary>File and line in which a record begins, as far as its key tells.</summary>
    public string Locate(object record)
    {
        var type = record.GetType();
        var own = files.Where(x => x.Type!.IsAssignableFrom(type)).ToArray();
        var key = Array.Find(type.GetProperties(), x => x.IsDefined(typeof(PrimaryKeyAttribute), inherit: true));
        if (key != null)
        {
            var pattern = new Regex($"\"{key.Name}\": \"?{Regex.Escape($"{key.GetValue(record)}")}\\b");
            foreach (var file in own)
            {
                if (pattern.Match(file.Json) is { Success: true } found)
                    return $"{file.FileName}({file.Json.AsSpan(0, found.Index).Count('\n') + 1})";
            }
        }

        return own.Length > 0 ? own[0].FileName : type.Name;
    }
}
