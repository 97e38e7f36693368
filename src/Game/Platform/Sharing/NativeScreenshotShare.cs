using LibCore.Files;
using LibCore.Running;
using OrvikClient.Helpers;
using OrvikClient.UI.Core;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>Takes pictures of the game, keeps them in the player's folder and hands them on. One thing at a time: whoever comes meanwhile gets nothing.</summary>
public sealed class NativeScreenshotShare : Singleton<NativeScreenshotShare>
{
    private const string Folder = "Pictures";

    private bool isProcessing;
    private (string Name, string? Folder) registered;

    /// <param name="camera">What it sees is taken, and the interface over it where that is shown.</param>
    /// <param name="screenshotName">The file's name; what no file may be called is replaced.</param>
    /// <param name="callback">Gets the picture when it is on the disk, or nothing when it could not get there.</param>
    public void CaptureScreenShot(Camera camera, string screenshotName, Action<Sprite?>? callback) => RunAlone(async () =>
    {
        Sprite? photo = null;
        try
        {
            photo = await CaptureAsync(camera, screenshotName);
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            DebugEx.DefaultLog.LogError(ex);
        }

        callback?.Invoke(photo);
    });

    /// <summary>Shows the folder with the picture: from there it can go anywhere.</summary>
    public void ShareScreenshot(string screenshotName, string shareSubject, string shareMessage, Action? callback) => RunAlone(() =>
    {
        Engine.Host.OpenFile(Path.GetDirectoryName(GetFileName(screenshotName))!);
        callback?.Invoke();
        return Task.CompletedTask;
    });

    /// <returns>The folder where the player finds the picture; nothing when it could not get there.</returns>
    public string? RegisterScreenshotInGallery(string screenshotName)
    {
        if (screenshotName == registered.Name)
            return registered.Folder;
        if (isProcessing)
            return null;
        try
        {
            registered = (screenshotName, NativePlugin.RegisterScreenshotInGallery(Path.Combine(Folder, SafeName(screenshotName))));
            return registered.Folder;
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            DebugEx.DefaultLog.LogError(ex);
            return null;
        }
    }

    /// <summary>Forgets a picture; what is in the gallery stays there.</summary>
    public void DeleteScreenshot(string screenshotName)
    {
        try
        {
            SafeFile.Delete(GetFileName(screenshotName));
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            DebugEx.DefaultLog.LogError(ex);
        }
    }

    public string GetFileName(string screenshotName)
    {
        string folder = Path.Combine(Engine.DataFolder, Folder);
        Directory.CreateDirectory(folder);
        return Path.Combine(folder, SafeName(screenshotName));
    }

    /// <summary>Names of creatures may hold what other systems do not take.</summary>
    private static string SafeName(string name) => string.Join('_', name.Split([.. Path.GetInvalidFileNameChars(), '/', '\\', ':', '?', '*', '"', '<', '>', '|']));

    /// <returns>None where nothing is drawn.</returns>
    private async Task<Sprite?> CaptureAsync(Camera camera, string screenshotName)
    {
        if (Engine.Stage.Painter is not { } painter)
            return null;
        using var target = new RenderTarget(screenshotName, Engine.Screen.Width, Engine.Screen.Height);
        painter.Render(camera, target);
        if (WindowManager.S?.UICamera is { IsActive: true } own)
            painter.Render(own, target);
        await Frame.End();
        var picture = new Texture(screenshotName, target.Width, target.Height, painter.Read(target));
        string file = GetFileName(screenshotName);
        await MainThread.Current.RunAside(() => SafeFile.Write(file, picture.ToPng()));
        return new Sprite(picture);
    }

    private void RunAlone(Func<Task> work)
    {
        if (!isProcessing)
            RunAsync(work).RunInParrallel(configureAwait: true);
    }

    private async Task RunAsync(Func<Task> work)
    {
        isProcessing = true;
        try
        {
            await work();
        }
        finally
        {
            isProcessing = false;
        }
    }
}
