using System.Text;
using System.Xml;
using System.Xml.Serialization;

namespace OrvikClient.Platform;

/// <summary>Texts and bytes that come with the game, by the names of their files.</summary>
public static class FileUtilities
{
    /// <summary>Empty when there is no such file.</summary>
    /// <param name="path">With or without its ending.</param>
    public static string LoadTextFromResources(string path) => Engine.Current.Resources.Load<string>(WithoutEnding(path)) ?? "";

    /// <summary>Empty when there is no such file.</summary>
    public static byte[] LoadBinariesFromResources(string path) => Engine.Current.Resources.Load<byte[]>(path) ?? [];

    public static void LoadBinariesFromResources(string pathInResources, Action<BinaryReader>? onLoad) =>
        LoadBinaries(LoadBinariesFromResources(pathInResources), onLoad);

    public static void LoadBinaries(byte[] bytes, Action<BinaryReader>? onLoad)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes, writable: false));
        onLoad?.Invoke(reader);
    }

    /// <summary>The folder above the one that the program runs in.</summary>
    public static string GetApplicationPath() => Path.GetDirectoryName(Engine.Current.Resources.Folder) + "/../";

    /// <summary>Writes a file that <see cref="LoadBinariesFromResources(string)"/> reads by the same name, in place of the one before.</summary>
    public static void SaveBinariesToResources(string pathInResources, Action<BinaryWriter>? onSave)
    {
        string file = InResources(pathInResources) + ".bytes";
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using (var writer = new BinaryWriter(File.Create(file)))
            onSave?.Invoke(writer);
        Engine.Current.Resources.Renew([file]);
    }

    /// <summary>Empties a folder, which stays.</summary>
    public static void DeleteFolderFromResources(string pathInResources)
    {
        var folder = new DirectoryInfo(InResources(pathInResources));
        if (!folder.Exists)
            return;
        DeleteFiles(folder.EnumerateFiles());
        foreach (var inner in folder.EnumerateDirectories())
            inner.Delete(recursive: true);
    }

    /// <summary>What lies directly in a folder; nothing when there is none.</summary>
    public static FileInfo[] GetFilesFromResources(string pathInResources) =>
        new DirectoryInfo(InResources(pathInResources)) is { Exists: true } folder ? folder.GetFiles() : [];

    /// <summary>False when it could not be copied; the log tells why.</summary>
    /// <param name="destPath">The folder that gets the copy.</param>
    public static bool CopyFile(string filePath, string destPath) =>
        File.Exists(filePath) && TryCopy(() => File.Copy(filePath, Path.Combine(destPath, Path.GetFileName(filePath)), overwrite: true));

    /// <summary>Copies what lies directly in the folder.</summary>
    public static bool CopyFiles(string sourcePath, string destPath) => Directory.Exists(sourcePath) && TryCopy(() =>
    {
        foreach (string file in Directory.GetFiles(sourcePath))
            File.Copy(file, Path.Combine(destPath, Path.GetFileName(file)), overwrite: true);
    });

    public static void DeleteFiles(IEnumerable<FileInfo> fileInfos, Action<FileInfo>? afterDeleteCallback = null)
    {
        foreach (var file in fileInfos.Where(x => x.Exists))
        {
            file.Delete();
            afterDeleteCallback?.Invoke(file);
        }
    }

    public static string XmlSerialize<T>(T? value)
    {
        if (value == null)
            return "";
        try
        {
            var text = new StringBuilder();
            using (var writer = XmlWriter.Create(text))
                new XmlSerializer(typeof(T)).Serialize(writer, value);
            return text.ToString();
        }
        catch (Exception ex)
        {
            throw new InvalidOperationException("An error occurred", ex);
        }
    }

    public static object? XmlDeserialize(Type type, string xml)
    {
        try
        {
            using var reader = XmlReader.Create(new StringReader(xml));
            return new XmlSerializer(type).Deserialize(reader);
        }
        catch (Exception ex)
        {
            throw new InvalidOperationException("An error occurred", ex);
        }
    }

    private static string InResources(string path) => Path.Combine(Engine.Current.Resources.Folder, path);

    private static string WithoutEnding(string path) => path.LastIndexOf('.') is >= 0 and var dot ? path[..dot] : path;

    private static bool TryCopy(Action copy)
    {
        try
        {
            copy();
            return true;
        }
        catch (Exception ex)
        {
            DebugEx.DefaultLog.LogError(ex);
            return false;
        }
    }
}
