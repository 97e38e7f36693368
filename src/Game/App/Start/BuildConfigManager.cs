using System.Xml;
using LibCore.Running;
using OrvikClient.Platform;

namespace OrvikClient.App;

public static class BuildConfigManager
{
    public const string FILE_NAME = "buildConfig.xml";

    private static readonly PerGame<BuildConfig?> Own = new(Read);

    /// <summary>Everything off when the build came without a configuration.</summary>
    public static BuildConfig Config
    {
        get => Own.Value ?? new BuildConfig();
        set => Own.Value = value;
    }

    /// <summary>Reads the file again; false, with the present configuration kept, when it cannot be read.</summary>
    public static bool Reload()
    {
        if (Read() is not { } config)
            return false;
        Own.Value = config;
        return true;
    }

    private static BuildConfig? Read()
    {
        string text = FileUtilities.LoadTextFromResources(FILE_NAME);
        if (text.Length == 0)
            return null;
        try
        {
            var document = new XmlDocument();
            document.LoadXml(text);
            return new BuildConfig(document);
        }
        catch (Exception ex) when (ex is XmlException or FormatException or OverflowException)
        {
            DebugEx.DefaultLog.LogError(ex.ToString());
            return null;
        }
    }
}
