using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using SceneEngine;

namespace Desktop.Sound;

/// <summary>Lets the game be heard. On a computer without a sound device it stays silent. One at a time.</summary>
internal sealed unsafe partial class SoundDevice : IDisposable
{
    private const int BufferLength = 1024;

    private static Mixer? playing;

    private readonly Mixer mixer;
    private readonly AudioStream stream;
    private readonly bool isOpen;
    private bool isPaused;

    public SoundDevice(Audio audio)
    {
        mixer = new Mixer(audio);
        QuietSystem();
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        isOpen = Raylib.IsAudioDeviceReady();
        if (!isOpen)
        {
            DebugEx.DefaultLog.Log("There is no sound device: the game is silent");
            return;
        }

        playing = mixer;
        Raylib.SetAudioStreamBufferSizeDefault(BufferLength);
        stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
    }

    /// <summary>Follows the game; once a frame.</summary>
    public void Update(bool isSilent)
    {
        if (!isOpen)
            return;
        mixer.IsSilent = isSilent;
        mixer.Update();
        if (mixer.HasFallenSilent == isPaused)
            return;
        isPaused = !isPaused;
        if (isPaused)
            Raylib.PauseAudioStream(stream);
        else
            Raylib.ResumeAudioStream(stream);
    }

    public void Dispose()
    {
        if (!isOpen)
            return;
        Raylib.StopAudioStream(stream);
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
        playing = null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint length)
    {
        var output = new Span<Vector2>(buffer, (int)length);
        try
        {
            playing?.Mix(output);
        }
        catch (Exception ex)
        {
            // Nothing may leave towards the device's own code.
            output.Clear();
            DebugEx.DefaultLog.LogError(ex);
        }
    }

    /// <summary>The system's sound library tells in twenty lines that it has no card; one is enough.</summary>
    private static void QuietSystem()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            SetErrorHandler(&Ignore);
        }
        catch (Exception ex) when (ex is DllNotFoundException or EntryPointNotFoundException)
        {
            // Who isn't there says nothing.
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(byte* file, int line, byte* function, int error, byte* format)
    {
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetErrorHandler(delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler);
}
