namespace ContentTool.Banners;

/// <summary>The kind of file that Windows takes a program's icon from: the same picture in several sizes.</summary>
internal static class IconFile
{
    /// <param name="pictures">Square PNG pictures of at most 256 pixels.</param>
    public static byte[] Write(IReadOnlyList<(int Size, byte[] Png)> pictures)
    {
        const short Kind = 1, Planes = 1, Bits = 32;
        const int HeadLength = 6, EntryLength = 16;
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write((short)0);
        writer.Write(Kind);
        writer.Write((short)pictures.Count);
        int start = HeadLength + EntryLength * pictures.Count;
        foreach (var (size, png) in pictures)
        {
            // A width and a height of 0 mean 256.
            writer.Write((byte)size);
            writer.Write((byte)size);
            writer.Write((short)0);
            writer.Write(Planes);
            writer.Write(Bits);
            writer.Write(png.Length);
            writer.Write(start);
            start += png.Length;
        }

        foreach (var (_, png) in pictures)
            writer.Write(png);
        return file.ToArray();
    }
}
