using LibCore.Serialization;

namespace SceneEngine.Models;

/// <summary>A movement: one key per frame for the bones that move and for the face.</summary>
public sealed class ClipData : Record
{
    public string Name { get; set; } = "";

    /// <summary>Frames per second.</summary>
    public int FrameRate { get; set; } = 30;

    /// <summary>At least one.</summary>
    public int FrameCount { get; set; } = 1;

    public ClipWrap Wrap { get; set; }

    /// <summary>The frame in which the blow lands, the spell leaves or the find comes up; -1 without one.</summary>
    public int EventFrame { get; set; } = -1;

    /// <summary>The frame in which the effect starts; -1 together with the event.</summary>
    public int FxEventFrame { get; set; } = -1;

    /// <summary>Units per second at which the feet don't slide; 0 for clips that stay in place.</summary>
    public float Speed { get; set; }

    /// <summary>Only bones that move, in the order of their numbers.</summary>
    public TrackData[] Tracks { get; set; } = [];

    /// <summary>One value a frame, or empty while the face rests.</summary>
    public FaceValues[] Face { get; set; } = [];

    /// <summary>Seconds.</summary>
    public float Length => (FrameCount - 1) / (float)FrameRate;

    protected override void Fields(FieldStream f)
    {
        Name = f.Text(Name);
        FrameRate = f.Int32(FrameRate);
        FrameCount = f.Int32(FrameCount);
        Wrap = f.Enum(Wrap);
        EventFrame = f.Int32(EventFrame);
        FxEventFrame = f.Int32(FxEventFrame);
        Speed = f.Float32(Speed);
        Tracks = f.Records(Tracks);
        Face = f.Faces(Face);
    }
}
