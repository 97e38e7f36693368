using System.Numerics;
using Desktop.Sound;
using SceneEngine;

namespace DesktopTests;

public class MixerTests
{
    private const int Block = 480;

    [Fact]
    public void Voices_are_as_loud_and_where_the_game_wants_them_and_end_without_a_click() => Run((stage, mixer) =>
    {
        var source = new SceneObject("air").AddComponent<AudioSource>();
        (source.Clip, source.Loop) = (stage.Engine.Resources.Load<AudioClip>("Sounds/Wind"), true);
        Assert.Equal(0, Loudness(mixer, 10).Length());
        source.Play();
        Wait(stage, mixer);
        var full = Loudness(mixer, 200);
        Assert.InRange(full.X, 0.002f, 0.2f);
        Assert.Equal(1, full.X / full.Y, 0.15f);

        source.Volume = 0.5f;
        mixer.Update();
        Loudness(mixer, 1);
        Assert.Equal(0.5f, Loudness(mixer, 200).X / full.X, 0.05f);

        new SceneObject("MainCamera").AddComponent<Camera>();
        source.Reach = 20;
        source.Node.Position = new Vector3(10, 0, 0);
        mixer.Update();
        Loudness(mixer, 1);
        var right = Loudness(mixer, 200);
        Assert.True(right.Y > right.X * 2 && right.Y < full.Y * 0.3f, $"{right}");

        source.LowPass = 40;
        mixer.Update();
        Loudness(mixer, 10);
        Assert.True(Loudness(mixer, 200).Y < right.Y / 5);
        (source.LowPass, source.Reach, source.Volume) = (0, 0, 1);
        mixer.Update();
        Loudness(mixer, 10);

        source.Stop();
        mixer.Update();
        var fading = new Vector2[Block];
        mixer.Mix(fading);
        Assert.True(fading[0].Length() > fading[^1].Length() && fading[^1].Length() < 0.001f);
        Assert.Equal(0, Loudness(mixer, 10).Length());
    });

    [Fact]
    public void A_clip_is_heard_to_its_end_and_a_crowd_never_exceeds_what_a_loudspeaker_can_do() => Run((stage, mixer) =>
    {
        var source = new SceneObject("crowd").AddComponent<AudioSource>();
        var clip = stage.Engine.Resources.Load<AudioClip>("Sounds/Explosion")!;
        for (int i = 0; i < 64; i++)
            source.PlayOneShot(clip);
        Wait(stage, mixer);
        stage.Seconds(clip.Length + 1);
        mixer.Update();
        Assert.Empty(stage.Engine.Audio.Voices);

        var output = new Vector2[(int)(clip.Length * Mixer.Rate) + Block];
        for (int i = 0; i < output.Length; i += Block)
            mixer.Mix(output.AsSpan(i, Math.Min(Block, output.Length - i)));
        Assert.InRange(output.Max(x => Math.Max(MathF.Abs(x.X), MathF.Abs(x.Y))), 0.9f, 1);
        Assert.Contains(output[(output.Length / 2)..], x => x.Length() > 0.01f);
        Assert.Equal(0, Loudness(mixer, 2).Length());
    });

    private static void Run(Action<TestStage, Mixer> play) => TestGame.Run(game =>
    {
        using var stage = new TestStage(game, new Resources(Path.Combine(AppContext.BaseDirectory, "resources")));
        play(stage, new Mixer(stage.Engine.Audio));
    });

    /// <summary>Until the sounds have been decoded.</summary>
    private static void Wait(TestStage stage, Mixer mixer)
    {
        mixer.Update();
        stage.Frames(2);
        mixer.Update();
    }

    /// <summary>The mean loudness of so many hundredths of a second.</summary>
    private static Vector2 Loudness(Mixer mixer, int blocks)
    {
        var (block, sum) = (new Vector2[Block], Vector2.Zero);
        for (int i = 0; i < blocks; i++)
        {
            mixer.Mix(block);
            sum = block.Aggregate(sum, (x, y) => x + y * y);
        }

        return Vector2.SquareRoot(sum / (blocks * Block));
    }
}
