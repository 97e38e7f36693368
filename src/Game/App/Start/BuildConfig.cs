using System.Globalization;
using System.Xml;

namespace OrvikClient.App;

/// <summary>What kind of build this is.</summary>
public sealed class BuildConfig
{
    private const string Settings = "settings";

    public BuildConfig()
    {
    }

    /// <exception cref="FormatException">A value is no number or no True or False.</exception>
    public BuildConfig(XmlDocument document) => Load(document);

    public BuildConfig(int battleServerAddressIndex, bool isPublicBuild, bool areCheatsEnabled, bool isFpsCounterEnabled, bool areLogsEnabled) =>
        (BattleServerAddressIndex, IsPublicBuild, AreCheatsEnabled, IsFPSCounterEnabled, AreLogsEnabled) =
        (battleServerAddressIndex, isPublicBuild, areCheatsEnabled, isFpsCounterEnabled, areLogsEnabled);

    /// <summary>Which of the lobby's addresses a public build uses.</summary>
    public int BattleServerAddressIndex { get; private set; }

    /// <summary>For players, not for those who make the game.</summary>
    public bool IsPublicBuild { get; private set; }

    public bool AreCheatsEnabled { get; private set; }

    public bool IsFPSCounterEnabled { get; private set; }

    public bool AreLogsEnabled { get; private set; }

    public void Load(XmlDocument document)
    {
        BattleServerAddressIndex = 0;
        foreach (XmlNode settings in document.DocumentElement!.ChildNodes)
        {
            if (settings.Name != Settings)
                continue;
            string Text(string name) => settings.ChildNodes.Cast<XmlNode>().LastOrDefault(x => x.Name == name)?.InnerText ?? "";
            bool Flag(string name) => Text(name) is { Length: > 0 } text && bool.Parse(text);
            BattleServerAddressIndex = Text("battleServerAddressIndex") is { Length: > 0 } index ? int.Parse(index, CultureInfo.InvariantCulture) : 0;
            IsPublicBuild = Flag("isPublicBuild");
            AreCheatsEnabled = Flag("areCheatsEnabled");
            IsFPSCounterEnabled = Flag("isFPSCounterEnabled");
            AreLogsEnabled = Flag(nameof(AreLogsEnabled));
        }
    }

    public void Save(XmlDocument document)
    {
        var root = document.DocumentElement!;
        root.RemoveAll();
        var settings = root.AppendChild(document.CreateElement(Settings))!;
        foreach (var (name, value) in new (string, object)[]
        {
            ("battleServerAddressIndex", BattleServerAddressIndex), ("isPublicBuild", IsPublicBuild), ("areCheatsEnabled", AreCheatsEnabled),
            ("isFPSCounterEnabled", IsFPSCounterEnabled), (nameof(AreLogsEnabled), AreLogsEnabled),
        })
        {
            settings.AppendChild(document.CreateElement(name))!.InnerText = Convert.ToString(value, CultureInfo.InvariantCulture)!;
        }
    }
}
