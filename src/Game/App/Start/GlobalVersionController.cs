using System.Xml;
using LibCore.Running;
using OrvikClient.Helpers;
using OrvikClient.Platform;

namespace OrvikClient.App;

/// <summary>Reads the version once, at the start.</summary>
public sealed class GlobalVersionController : Singleton<GlobalVersionController>
{
    public const string FILE_NAME = "version.xml";

    private static readonly PerGame<Record> Own = new(() => new Record());

    /// <summary>None until it is read.</summary>
    public static GameVersion? CurrentVersion => Own.Value.Version;

    /// <exception cref="InvalidOperationException">The first scene lacks this part, or the build its version.</exception>
    public static void Load()
    {
        var own = Own.Value;
        if (own.IsLoaded)
            return;
        if (S == null)
            throw new InvalidOperationException("S is null");
        own.IsLoaded = true;
        string text = FileUtilities.LoadTextFromResources(FILE_NAME);
        if (text.Length == 0)
            throw new InvalidOperationException($"empty xml file in resource path {FILE_NAME}");
        try
        {
            var document = new XmlDocument();
            document.LoadXml(text);
            var version = new GameVersion();
            version.Load(document);
            own.Version = version;
            own.Waiting?.Invoke();
            own.Waiting = null;
        }
        finally
        {
            DebugEx.DefaultLog.Log($"Load: version {own.Version}");
        }
    }

    /// <summary>Now, or as soon as the version is known.</summary>
    public static void RunAfterInitialize(Action? action)
    {
        if (S != null && CurrentVersion != null)
            action?.Invoke();
        else
            Own.Value.Waiting += action;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Load();
    }

    private sealed class Record
    {
        public bool IsLoaded { get; set; }

        public GameVersion? Version { get; set; }

        public Action? Waiting { get; set; }
    }
}
