using System.Text.RegularExpressions;
using ContentTool.Building;
using ContentTool.Texts;
using LibCore.Json;
using RuvAzor.Data;
using RuvAzor.Host;

namespace ContentTool.GameData;

/// <summary>The authored game data as the game will see it: presets resolved, derived values filled.</summary>
public sealed class AuthoredContent
{
    /// <summary>The folders below <c>content/</c> that it is read from.</summary>
    public const string DataFolder = "gamedata", RemoteDataFile = "remote-game-data.json", LobbyDataFile = "lobby-game-data.json";

    private readonly JsonFileEntry[] files;
    private readonly JsonFileEntry remoteFile;

    public AuthoredContent(string contentFolder)
    {
        Folder = contentFolder;
        Texts = new AuthoredTexts(contentFolder);
        files =
        [
            .. from path in Directory.EnumerateFiles(Path.Combine(contentFolder, DataFolder), "*.json").Order(StringComparer.Ordinal)
               select new JsonFileEntry { FileName = $"{DataFolder}/{Path.GetFileName(path)}", Json = File.ReadAllText(path) },
        ];
        foreach (var file in files)
            AuthoredFile.Read(file.FileName, () => JsonGaps.Refuse(file.Json));
        GameDataBindable.Reset();
        Data = StaticDataJson.LoadFromJSON(files);
        remoteFile = new JsonFileEntry { FileName = RemoteDataFile, Json = File.ReadAllText(Path.Combine(contentFolder, RemoteDataFile)) };
        RemoteData = AuthoredFile.Read(RemoteDataFile, () => GameDataInfo.FromJson(remoteFile.Json));
        // What a lobby sends as long as nobody has changed its file must be readable as well.
        AuthoredFile.Read(LobbyDataFile, () => GameDataInfo.FromJson(remoteFile.Json, File.ReadAllText(Path.Combine(contentFolder, LobbyDataFile))));
        GameDataBindable.ResolveAll(Data);
    }

    public string Folder { get; }

    public FullClientData Data { get; }

    public AuthoredTexts Texts { get; }

    /// <summary>What holds until a lobby sends its own.</summary>
    public GameDataInfo RemoteData { get; }

    /// <summary>Everything of a class in the game data, each with the record of a table that it belongs to.</summary>
    public IEnumerable<(object Record, T Item)> FindAll<T>() =>
        from record in RecordWalker.Roots(Data).Concat(RecordWalker.Roots(RemoteData))
        from item in RecordWalker.Inside(record).OfType<T>()
        select (record, item);

    /// <summary>File, line and key of a record: "gamedata/bosses.json(6): error: BossData 3000".</summary>
    public string Describe(object record)
    {
        if (record is AuthoredText text)
            return text.Position;
        if (record is AuthoredTexts)
            return $"{AuthoredTexts.Folder}: error";
        var type = record.GetType();
        var own = files.Where(x => x.Type!.IsAssignableFrom(type)).ToArray();
        if (Array.Find(type.GetProperties(), x => x.IsDefined(typeof(PrimaryKeyAttribute), inherit: true)) is not { } keyMember)
            return $"{(own.FirstOrDefault() ?? remoteFile).FileName}: error: {type.Name}";

        object? key = keyMember.GetValue(record);
        var keyText = new Regex($"\"{keyMember.Name}\": \"?{Regex.Escape($"{key}")}\\b");
        foreach (var file in own.Append(remoteFile))
        {
            if (keyText.Match(file.Json) is { Success: true } found)
                return $"{file.FileName}({file.Json.AsSpan(0, found.Index).Count('\n') + 1}): error: {type.Name} {key}";
        }

        // Rows that are numbered by their order don't write their key.
        return $"{(own.FirstOrDefault() ?? remoteFile).FileName}: error: {type.Name} {key}";
    }
}
