using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using LibCore.Running;
using Raylib_cs;
using SceneEngine;

namespace Desktop.Sound;

/// <summary>Lets the game be heard. On a computer without a sound device it stays silent until there is one. One at a time.</summary>
internal sealed partial class SoundDevice : IDisposable
{
    private const int BufferLength = 1024;

    private static readonly TimeSpan BetweenLooks = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan LongestClosing = TimeSpan.FromSeconds(1);

    private static Mixer? playing;

    private readonly Mixer mixer;
    private AudioStream stream;
    private bool isOpen;
    private bool isPaused;

    public SoundDevice(Audio audio)
    {
        mixer = new Mixer(audio);
        QuietSystem();
        isOpen = TryOpen();
        if (isOpen)
            return;
        DebugEx.DefaultLog.Log("There is no sound device: the game is silent");
        _ = AwaitDeviceAsync();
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
        if (isOpen)
        {
            // The system's sound service may have ended, and then this waits for ever.
            var closing = new Thread(Close) { IsBackground = true };
            closing.Start();
            closing.Join(LongestClosing);
        }

        playing = null;
    }

    private async Task AwaitDeviceAsync()
    {
        using var looks = MainThread.Current.Every(BetweenLooks);
        while (!isOpen && await looks.WaitForNextTickAsync())
            isOpen = await MainThread.Current.RunAside(TryOpen);
    }

    private unsafe bool TryOpen()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (!Raylib.IsAudioDeviceReady())
            return false;
        playing = mixer;
        Raylib.SetAudioStreamBufferSizeDefault(BufferLength);
        stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        return true;
    }

    private void Close()
    {
        Raylib.StopAudioStream(stream);
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe void Fill(void* buffer, uint length)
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
    private static unsafe void QuietSystem()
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
    private static unsafe void Ignore(byte* file, int line, byte* function, int error, byte* format)
    {
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static unsafe partial int SetErrorHandler(delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler);
}
