using System.Globalization;
using System.Text;
using System.Xml;
using LibCore.Files;

namespace OrvikClient.App;

/// <summary>The version that players read, and the build's number, which profiles are kept under.</summary>
public sealed class GameVersion
{
    private const string Root = "head";

    public string? major { get; set; }

    public int minor { get; set; }

    public void Load(XmlDocument document)
    {
        foreach (XmlNode node in document.DocumentElement!.ChildNodes)
        {
            if (node.Name == nameof(major))
                major = node.InnerText;
            else if (node.Name == nameof(minor))
                minor = int.Parse(node.InnerText, CultureInfo.InvariantCulture);
        }
    }

    public void Save(string path)
    {
        var document = new XmlDocument();
        if (File.Exists(path))
            document.Load(path);
        else
            document.LoadXml($"<?xml version=\"1.0\" encoding=\"utf-8\"?><{Root}/>");
        var root = document.DocumentElement!;
        root.RemoveAll();
        root.AppendChild(document.CreateElement(nameof(major)))!.InnerText = major ?? "";
        root.AppendChild(document.CreateElement(nameof(minor)))!.InnerText = minor.ToString(CultureInfo.InvariantCulture);
        SafeFile.Write(path, Encoding.UTF8.GetBytes(document.OuterXml));
    }

    public void IncrementMinor() => minor++;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{major}.{minor}");
}
