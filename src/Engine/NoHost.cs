namespace SceneEngine;

/// <summary>Only remembers what the game asked for.</summary>
public sealed class NoHost : IHost
{
    public string SystemLanguage { get; set; } = "en";

    public List<string> OpenedUrls { get; } = [];

    public List<string> OpenedFiles { get; } = [];

    public List<(string Title, string Text)> Notices { get; } = [];

    public bool HasQuit { get; private set; }

    public void OpenUrl(string url) => OpenedUrls.Add(url);

    public bool OpenFile(string path)
    {
        OpenedFiles.Add(path);
        return true;
    }

    public void ShowNotice(string title, string text) => Notices.Add((title, text));

    public void ClearUp()
    {
    }

    public void Quit() => HasQuit = true;
}
