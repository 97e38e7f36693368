namespace SceneEngine;

/// <summary>What the game asks of the program around it. A game without a window has <see cref="NoHost"/>.</summary>
public interface IHost
{
    /// <summary>Two letters: en, de, ru, ...</summary>
    string SystemLanguage { get; }

    /// <summary>What was copied last, here or in another program; empty when that is no text.</summary>
    string Clipboard { get; set; }

    /// <summary>Opens a web page or a mail with whatever the system has for it; false when nothing does.</summary>
    Task<bool> OpenUrlAsync(string url);

    /// <summary>Shows a page, a picture or a folder of this computer; false when nothing can.</summary>
    bool OpenFile(string path);

    /// <summary>Tells the player something on his desktop, where the game can't be seen.</summary>
    void ShowNotice(string title, string text);

    /// <summary>Gives memory back that nothing needs any more.</summary>
    /// <param name="isPlaying">The player would see a pause, so there is none, and less comes back.</param>
    void ClearUp(bool isPlaying = false);

    /// <summary>Ends the program after this frame.</summary>
    void Quit();
}
