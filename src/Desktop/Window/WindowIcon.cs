using LibCore.Running;
using Raylib_cs;
using SceneEngine;
using Image = Raylib_cs.Image;

namespace Desktop.Window;

/// <summary>The game's picture in the window's frame and in the list of running programs.</summary>
internal static class WindowIcon
{
    private const string Name = "Icon";

    /// <summary>Reads it beside the game, which begins without.</summary>
    public static async Task ShowAsync(Resources resources)
    {
        if (await resources.LoadAsync<byte[]>(Name) is { } file)
            Show(await MainThread.Current.RunAside(() => Read(file)));
    }

    /// <summary>The file begins with a list: how long the picture of each size is, and where it starts.</summary>
    private static Image[] Read(byte[] file)
    {
        const int CountAt = 4, ListAt = 6, EntryLength = 16, LengthAt = 8, StartAt = 12;
        var entries = Enumerable.Range(0, BitConverter.ToInt16(file, CountAt)).Select(x => ListAt + x * EntryLength);
        return [.. entries.Select(x => Raylib.LoadImageFromMemory(".png", file.AsSpan(Number(x + StartAt), Number(x + LengthAt)).ToArray()))];

        int Number(int place) => BitConverter.ToInt32(file, place);
    }

    private static unsafe void Show(Image[] images)
    {
        fixed (Image* first = images)
            Raylib.SetWindowIcons(first, images.Length);
        foreach (var image in images)
            Raylib.UnloadImage(image);
    }
}
