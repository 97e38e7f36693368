namespace SceneEngine;

/// <summary>Only remembers what the game asked for.</summary>
public sealed class NoHost : IHost
{
    public string SystemLanguage { get; set; } = "en";

    public string Clipboard { get; set; } = "";

    /// <summary>Has programs for pages and mails.</summary>
    public bool OpensUrls { get; set; } = true;

    public List<string> OpenedUrls { get; } = [];

    public List<string> OpenedFiles { get; } = [];

    public List<(string Title, string Text)> Notices { get; } = [];

    public bool HasQuit { get; private set; }

    public Task<bool> OpenUrlAsync(string url)
    {
        OpenedUrls.Add(url);
        return Task.FromResult(OpensUrls);
    }

    public bool OpenFile(string path)
    {
        OpenedFiles.Add(path);
        return true;
    }

    public void ShowNotice(string title, string text) => Notices.Add((title, text));

    public void ClearUp(bool isPlaying)
    {
    }

    public void Quit() => HasQuit = true;
}
