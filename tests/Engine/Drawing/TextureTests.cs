using System.Runtime.CompilerServices;
using SceneEngine;

namespace EngineTests.Drawing;

public class TextureTests
{
    [Fact]
    public void Pixels_of_a_picture_file_are_there_whenever_needed_and_held_by_nobody()
    {
        byte[] pixels = [1, 2, 3, 255, 40, 50, 60, 255];
        var picture = Texture.FromImage("picture", new Texture("source", 2, 1, pixels).ToPng);
        var used = Use(picture);
        GC.Collect();
        Assert.False(used.IsAlive);
        Assert.Equal(pixels, picture.Pixels);

        picture.SetPixels(1, 1, [9, 9, 9, 9]);
        Assert.Equal([9, 9, 9, 9], picture.Pixels);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Use(Texture picture) => new(picture.Pixels);
}
