using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>The functions of OpenGL that raylib loads but doesn't offer. They are there once a window is open.</summary>
internal static unsafe class Gl
{
    public const int ReadTarget = 0x8CA8;
    public const int DrawTarget = 0x8CA9;
    public const int ColorBits = 0x4000;
    public const int DepthBits = 0x0100;
    public const int Linear = 0x2601;
    public const int Nearest = 0x2600;
    public const int One = 1;
    public const int Zero = 0;
    public const int SourceAlpha = 0x0302;
    public const int OneMinusSourceAlpha = 0x0303;
    public const int SecondSourceColor = 0x88F9;
    public const int Add = 0x8006;
    public const int Float = 0x1406;
    public const int Byte = 0x1400;
    public const int UnsignedByte = 0x1401;
    public const int Short = 0x1402;

    private const int Renderbuffer = 0x8D41;
    private const int ArrayBuffer = 0x8892;
    private const int StreamDraw = 0x88E0;
    private const int Texture2D = 0x0DE1;
    private const int Rgba = 0x1908;

    private static delegate* unmanaged<uint, uint, void> bindSampler;
    private static delegate* unmanaged<int, int, int, void> texParameter;
    private static delegate* unmanaged<int, int, int, int, void> blendFunc;
    private static delegate* unmanaged<int, nint, void*, int, void> bufferData;
    private static delegate* unmanaged<int, uint, void> bindBuffer;
    private static delegate* unmanaged<int, uint*, void> genRenderbuffers;
    private static delegate* unmanaged<int, uint*, void> deleteRenderbuffers;
    private static delegate* unmanaged<int, uint, void> bindRenderbuffer;
    private static delegate* unmanaged<int, int, int, int, int, void> renderbufferSamples;
    private static delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void> blit;
    private static delegate* unmanaged<int, byte*> getString;
    private static delegate* unmanaged<int, void> disable;
    private static delegate* unmanaged<int, void> clear;
    private static delegate* unmanaged<float, float, float, float, void> clearColor;
    private static delegate* unmanaged<int, int, int, int, int, int, void*, void> readPixels;
    private static delegate* unmanaged<int, int, int, void*, int, void> drawCopies;
    private static delegate* unmanaged<int, int*, int, nint*, int, void> drawRanges;
    private static delegate* unmanaged<void> flush;
    private static delegate* unmanaged<void> finish;

    /// <summary>Looks the functions up; after the window has been opened.</summary>
    public static void Load()
    {
        nint library = NativeLibrary.Load("raylib", typeof(Raylib).Assembly, null);
        nint Find(string name) => *(nint*)NativeLibrary.GetExport(library, "glad_gl" + name);
        bindSampler = (delegate* unmanaged<uint, uint, void>)Find("BindSampler");
        texParameter = (delegate* unmanaged<int, int, int, void>)Find("TexParameteri");
        blendFunc = (delegate* unmanaged<int, int, int, int, void>)Find("BlendFuncSeparate");
        bufferData = (delegate* unmanaged<int, nint, void*, int, void>)Find("BufferData");
        bindBuffer = (delegate* unmanaged<int, uint, void>)Find("BindBuffer");
        genRenderbuffers = (delegate* unmanaged<int, uint*, void>)Find("GenRenderbuffers");
        deleteRenderbuffers = (delegate* unmanaged<int, uint*, void>)Find("DeleteRenderbuffers");
        bindRenderbuffer = (delegate* unmanaged<int, uint, void>)Find("BindRenderbuffer");
        renderbufferSamples = (delegate* unmanaged<int, int, int, int, int, void>)Find("RenderbufferStorageMultisample");
        blit = (delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void>)Find("BlitFramebuffer");
        getString = (delegate* unmanaged<int, byte*>)Find("GetString");
        disable = (delegate* unmanaged<int, void>)Find("Disable");
        clear = (delegate* unmanaged<int, void>)Find("Clear");
        clearColor = (delegate* unmanaged<float, float, float, float, void>)Find("ClearColor");
        readPixels = (delegate* unmanaged<int, int, int, int, int, int, void*, void>)Find("ReadPixels");
        drawCopies = (delegate* unmanaged<int, int, int, void*, int, void>)Find("DrawElementsInstanced");
        drawRanges = (delegate* unmanaged<int, int*, int, nint*, int, void>)Find("MultiDrawElements");
        flush = (delegate* unmanaged<void>)Find("Flush");
        finish = (delegate* unmanaged<void>)Find("Finish");
    }

    /// <summary>The name of the graphics device.</summary>
    public static string Device => Marshal.PtrToStringUTF8((nint)getString(0x1F01)) ?? "";

    /// <summary>Colours and alphas blend by the same factors.</summary>
    public static void Blend(int source, int destination) => blendFunc(source, destination, source, destination);

    public static void Clear(int what, SceneEngine.Color color = default)
    {
        clearColor(color.R, color.G, color.B, color.A);
        clear(what);
    }

    /// <summary>Makes a depth texture answer with how much of the light arrives, between four neighbours.</summary>
    public static void CompareDepth(uint texture)
    {
        Rlgl.EnableTexture(texture);
        texParameter(Texture2D, 0x884C, 0x884E);
        texParameter(Texture2D, 0x884D, 0x0203);
        texParameter(Texture2D, 0x2800, Linear);
        texParameter(Texture2D, 0x2801, Linear);
        Rlgl.DisableTexture();
    }

    /// <summary>Draws the triangles of the bound vertex array several times.</summary>
    public static void DrawCopies(int cornerCount, int copies) => drawCopies(4, cornerCount, 0x1403, null, copies);

    /// <summary>Draws some of the triangles of the bound vertex array.</summary>
    /// <param name="counts">Corners in each range.</param>
    /// <param name="starts">Where each begins, in bytes.</param>
    public static void DrawRanges(ReadOnlySpan<int> counts, ReadOnlySpan<nint> starts)
    {
        fixed (int* firstCount = counts)
        fixed (nint* firstStart = starts)
            drawRanges(4, firstCount, 0x1403, firstStart, counts.Length);
    }

    /// <summary>Fills a vertex buffer anew; what still draws from the old content is not waited for.</summary>
    public static void Fill<T>(uint buffer, ReadOnlySpan<T> values)
        where T : unmanaged
    {
        bindBuffer(ArrayBuffer, buffer);
        fixed (T* first = values)
            bufferData(ArrayBuffer, values.Length * sizeof(T), first, StreamDraw);
    }

    /// <summary>Memory for the samples of a picture that is smoothed when it is copied.</summary>
    public static uint LoadSamples(int width, int height, int samples, bool isDepth)
    {
        uint id;
        genRenderbuffers(1, &id);
        bindRenderbuffer(Renderbuffer, id);
        renderbufferSamples(Renderbuffer, samples, isDepth ? 0x81A6 : 0x8058, width, height);
        bindRenderbuffer(Renderbuffer, 0);
        return id;
    }

    public static void UnloadSamples(uint id) => deleteRenderbuffers(1, &id);

    /// <summary>Copies the colours between two targets of the same size.</summary>
    public static void Copy(uint from, uint to, int width, int height)
    {
        Rlgl.BindFramebuffer(ReadTarget, from);
        Rlgl.BindFramebuffer(DrawTarget, to);
        blit(0, 0, width, height, 0, 0, width, height, ColorBits, Nearest);
        Rlgl.DisableFramebuffer();
    }

    /// <summary>The pixels of the bound target, rows from the bottom up.</summary>
    public static byte[] ReadPixels(int width, int height)
    {
        byte[] pixels = new byte[width * height * 4];
        fixed (byte* first = pixels)
            readPixels(0, 0, width, height, Rgba, UnsignedByte, first);
        return pixels;
    }

    /// <summary>Has the device begin with what it was given so far.</summary>
    public static void Flush() => flush();

    /// <summary>Waits until everything has been drawn, for measuring.</summary>
    public static void Finish() => finish();

    /// <summary>Puts back what the drawing of the interface leaves changed and raylib relies on.</summary>
    public static void RestoreForRaylib(int width, int height)
    {
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableColorBlend();

        // raylib remembers the mode it set last; only a change reaches the graphics card.
        Rlgl.SetBlendMode(BlendMode.Additive);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        for (uint unit = 0; unit < 16; unit++)
            bindSampler(unit, 0);
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.DisableScissorTest();
        Rlgl.ColorMask(true, true, true, true);
        disable(0x0B90);
    }
}
