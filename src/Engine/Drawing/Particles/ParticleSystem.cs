using System.Buffers;
using System.Numerics;

namespace SceneEngine;

/// <summary>
/// Many small pictures that are born, fly and fade. Sizes, alphas and colours are given for the beginning, the middle and the end of a
/// particle's life. It only counts and moves them; the window draws <see cref="Quads"/>.
/// </summary>
public sealed class ParticleSystem : Renderer
{
    private static readonly Color[] JustWhite = [Color.White];

    [NotCopied]
    private Particle[] particles = [];

    [NotCopied]
    private ParticleQuad[] quads = [];

    [NotCopied]
    private float time;

    [NotCopied]
    private float owed;

    [NotCopied]
    private int bursts;

    [NotCopied]
    private bool isStopped = true;

    /// <summary>Seconds since no more are born.</summary>
    [NotCopied]
    private float stoppedFor;

    /// <summary>The name of the drawn picture: dot, glow, star, streak, ring, puff, flame, shard, snow, beam, leaf, lens, ...</summary>
    public string Picture { get; set; } = "dot";

    public ParticleShape Shape { get; set; }

    /// <summary>Plays as soon as the object appears.</summary>
    public bool Autostart { get; set; } = true;

    /// <summary>Seconds before the first particle.</summary>
    public float Delay { get; set; }

    /// <summary>Seconds of emitting; it goes on for ever when it <see cref="Loops"/>.</summary>
    public float Duration { get; set; } = 1;

    public bool Loops { get; set; }

    /// <summary>Looks from the first moment as if it had been playing for long.</summary>
    public bool Prewarmed { get; set; }

    /// <summary>When no more are born, what is left dims within so many seconds; 0 lets it live its life. For pictures that stay for long.</summary>
    public float FadeSeconds { get; set; }

    /// <summary>Particles born at once at the beginning, and again each time it loops.</summary>
    public int Burst { get; set; }

    /// <summary>Particles born a second.</summary>
    public float Rate { get; set; }

    public int MaxCount { get; set; } = 1000;

    /// <summary>Seconds that a particle lives.</summary>
    public RangeF Life { get; set; } = new(1, 1);

    /// <summary>They are born within this distance.</summary>
    public float Radius { get; set; }

    /// <summary>Makes the place of birth an upright cylinder of this height instead of a ball.</summary>
    public float? Height { get; set; }

    /// <summary>Moves the place of birth up.</summary>
    public float Lift { get; set; }

    /// <summary>Speed away from the middle.</summary>
    public RangeF Speed { get; set; }

    /// <summary>How far the directions spread from the node's upward axis: 0 not at all, 2 everywhere.</summary>
    public float Spread { get; set; } = 2;

    /// <summary>Speed upwards, more or less.</summary>
    public float Rise { get; set; }

    public float Gravity { get; set; }

    /// <summary>How quickly the air slows them down.</summary>
    public float Drag { get; set; }

    /// <summary>Radians a second about the node's upward axis.</summary>
    public float Swirl { get; set; }

    /// <summary>Half the width of a picture.</summary>
    public RangeF Size { get; set; } = new(0.1f, 0.1f);

    /// <summary>How many times longer than wide streaks and pillars are.</summary>
    public float Stretch { get; set; } = 2;

    public Vector3 Sizes { get; set; } = Vector3.One;

    public Vector3 Alphas { get; set; } = new(1, 1, 0);

    public Color[] Colors { get; set; } = JustWhite;

    /// <summary>0 covers what is behind, 1 only adds light.</summary>
    public float Glow { get; set; }

    /// <summary>Radians a second that a picture turns.</summary>
    public float Spin { get; set; }

    /// <summary>Pictures begin turned anyhow.</summary>
    public bool IsTurned { get; set; } = true;

    /// <summary>Particles stay with the moving node; else they stay behind in the world.</summary>
    public bool IsLocal { get; set; } = true;

    /// <summary>Particles are born on the surface of this mesh or model instead.</summary>
    public Renderer? Surface { get; set; }

    [NotCopied]
    public IClock? Clock { get; set; }

    /// <summary>False while it is paused or has not been played.</summary>
    [NotCopied]
    public bool IsPlaying { get; private set; }

    /// <summary>Particles are still to be born.</summary>
    public bool IsEmitting => !isStopped && (Loops || bursts == 0 || (Rate > 0 && time < Delay + Duration));

    /// <summary>How many particles there are now.</summary>
    [NotCopied]
    public int Count { get; private set; }

    public ReadOnlySpan<ParticleQuad> Quads => quads.AsSpan(0, Count);

    public override Bounds Bounds
    {
        get
        {
            if (Count == 0)
                return new Bounds(Node.Position, Node.Position);
            Vector3 min = quads[0].Position, max = min;
            float size = 0;
            foreach (var quad in Quads)
            {
                min = Vector3.Min(min, quad.Position);
                max = Vector3.Max(max, quad.Position);
                size = Math.Max(size, quad.Size);
            }

            return new Bounds(min, max).Grow(size * Math.Max(1, Stretch));
        }
    }

    /// <summary>Begins anew, or goes on after <see cref="Pause"/>.</summary>
    public void Play()
    {
        if (IsPlaying && IsEmitting)
            return;
        if (!isStopped && !IsPlaying)
        {
            IsPlaying = true;
            return;
        }

        (IsPlaying, isStopped, stoppedFor, bursts, time, owed) = (true, false, 0, 0, 0, 0);
        if (Prewarmed)
            Prewarm();
    }

    public void Pause() => IsPlaying = false;

    /// <summary>No more are born; those alive fly on.</summary>
    public void StopEmitting() => isStopped = true;

    /// <summary>Stops, and takes away what is alive.</summary>
    public void Clear()
    {
        (isStopped, IsPlaying, Count) = (true, false, 0);
        MakeRoom(ref particles, 0);
        MakeRoom(ref quads, 0);
    }

    protected internal override void OnEnable()
    {
        if (Autostart)
            Play();
    }

    protected internal override void OnDisable() => Clear();

    internal override void Simulate()
    {
        if (!IsPlaying)
            return;
        float seconds = (Clock ?? Frame).DeltaTime;
        stoppedFor += isStopped ? seconds : 0;
        if (FadeSeconds > 0 && stoppedFor >= FadeSeconds)
            Count = 0;
        for (int i = Count - 1; i >= 0; i--)
        {
            particles[i].Age += seconds;
            if (particles[i].Age >= particles[i].Life)
                particles[i] = particles[--Count];
        }

        Emit(seconds);
        var toWorld = Node.ToWorld;
        float scale = Node.WorldScale.X;
        for (int i = 0; i < Count; i++)
            quads[i] = Look(ref particles[i], toWorld, scale);
    }

    private void Emit(float seconds)
    {
        float before = time;
        time += seconds;
        if (isStopped || time < Delay)
            return;
        int round = Loops && Duration > 0 ? (int)((time - Delay) / Duration) : 0;
        if (round >= bursts)
        {
            bursts = round + 1;
            for (int i = 0; i < Burst; i++)
                Bear(0);
        }

        owed += Rate * Math.Max(0, (Loops ? time : Math.Min(time, Delay + Duration)) - Math.Max(before, Delay));
        for (; owed >= 1; owed--)
            Bear(0);
    }

    private void Prewarm()
    {
        bursts = 1;
        float life = (Life.min + Life.max) / 2;
        int count = Burst + (int)(Rate * life);
        for (int i = 0; i < count; i++)
            Bear(Engine.Luck.NextSingle());
    }

    private void Bear(float lived)
    {
        if (Count >= MaxCount)
            return;
        if (Count == Math.Min(particles.Length, quads.Length))
        {
            int room = Math.Max(16, Count * 2);
            MakeRoom(ref particles, room);
            MakeRoom(ref quads, room);
        }

        var luck = Engine.Luck;
        float around = luck.NextSingle() * MathF.Tau, up = 1 - luck.NextSingle() * Spread, flat = MathF.Sqrt(Math.Max(0, 1 - up * up));
        var direction = new Vector3(MathF.Cos(around) * flat, up, MathF.Sin(around) * flat);
        float distance = Radius * MathF.Pow(luck.NextSingle(), 0.4f);
        var place = Height is { } height
            ? new Vector3(MathF.Cos(around) * distance, height * luck.NextSingle(), MathF.Sin(around) * distance)
            : direction * distance;
        place.Y += Lift;
        var velocity = direction * Pick(Speed) + new Vector3(0, Rise * (0.6f + 0.8f * luck.NextSingle()), 0);
        if (Surface.IsAlive() && SurfacePoints.Pick(Surface, luck) is { } point)
            place = Node.ToLocalPoint(point);
        float scale = 1;
        if (!IsLocal)
        {
            scale = Node.WorldScale.X;
            place = Node.ToWorldPoint(place);
            velocity = Vector3.Transform(velocity, Node.Rotation) * scale;
        }

        float life = Pick(Life);
        particles[Count++] = new Particle
        {
            Age = lived * life,
            Life = life,
            Place = place,
            Velocity = velocity,
            Size = Pick(Size) * scale,
            Turn = IsTurned ? luck.NextSingle() * MathF.Tau : 0,
        };
    }

    /// <summary>Effects come and go all the time; their arrays are lent.</summary>
    private void MakeRoom<T>(ref T[] items, int room)
    {
        T[] larger = room == 0 ? [] : ArrayPool<T>.Shared.Rent(room);
        items.AsSpan(0, Count).CopyTo(larger);

        // Those born after the last step must not look like somebody else's.
        larger.AsSpan(Count).Clear();
        if (items.Length > 0)
            ArrayPool<T>.Shared.Return(items);
        items = larger;
    }

    /// <summary>Where it is and how it looks follow from its birth and its age alone.</summary>
    private ParticleQuad Look(ref Particle particle, in Matrix4x4 toWorld, float scale)
    {
        float age = particle.Age, part = age / particle.Life;
        float slowed = Drag > 0 ? MathF.Exp(-Drag * age) : 1, way = Drag > 0 ? (1 - slowed) / Drag : age;
        var place = particle.Place;
        if (Swirl != 0)
            place = Vector3.Transform(place, Quaternion.CreateFromAxisAngle(Vector3.UnitY, Swirl * age));
        place += particle.Velocity * way - new Vector3(0, Gravity * age * age / 2, 0);
        var velocity = particle.Velocity * slowed - new Vector3(0, Gravity * age, 0);
        float size = particle.Size * Between(Sizes, part);
        if (IsLocal)
        {
            place = Vector3.Transform(place, toWorld);
            velocity = Vector3.TransformNormal(velocity, toWorld);
            size *= scale;
        }

        var color = ColorAt(part);
        return new ParticleQuad(
            place,
            velocity.LengthSquared() > 1e-9f ? Vector3.Normalize(velocity) : default,
            size,
            particle.Turn + Spin * age,
            color with { A = color.A * Between(Alphas, part) * (FadeSeconds > 0 ? 1 - stoppedFor / FadeSeconds : 1) });
    }

    private Color ColorAt(float part) => Colors.Length switch
    {
        0 => Color.White,
        1 => Colors[0],
        _ => Color.Lerp(
            Colors[Math.Min((int)(part * (Colors.Length - 1)), Colors.Length - 2)],
            Colors[Math.Min((int)(part * (Colors.Length - 1)) + 1, Colors.Length - 1)],
            part * (Colors.Length - 1) % 1),
    };

    private float Pick(RangeF range) => range.min + (range.max - range.min) * Engine.Luck.NextSingle();

    private static float Between(Vector3 values, float part) =>
        part < 0.5f ? float.Lerp(values.X, values.Y, part * 2) : float.Lerp(values.Y, values.Z, part * 2 - 1);

    private struct Particle
    {
        public float Age;
        public float Life;
        public Vector3 Place;
        public Vector3 Velocity;
        public float Size;
        public float Turn;
    }
}
