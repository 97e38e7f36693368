using SceneEngine;

namespace EngineTests.Sound;

public class AudioTests
{
    [Fact]
    public void Clips_sound_as_long_as_they_are_and_obey_their_volumes() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var audio = stage.Engine.Audio;
        var source = new SceneObject("source").AddComponent<AudioSource>();
        (source.Clip, source.Volume) = (TestSound.Silence("song", 1), 0.5f);
        source.Play();
        source.PlayOneShot(TestSound.Silence("step", 0.25f), volume: 0.5f);
        source.PlayOneShot(TestSound.Silence("step", 0.25f));
        Assert.Equal([0.5f, 0.25f, 0.5f], audio.Voices.Select(x => x.Volume));
        audio.SetParameter("SFX_Volume", -20);
        Assert.Equal(0.05f, audio.Voices[0].Volume, 1e-5f);
        audio.SetParameter("SFX_Volume", -80);
        Assert.Equal(0, audio.Voices[0].Volume);

        stage.Seconds(0.5f);
        Assert.Equal("song", Assert.Single(audio.Voices).Clip.Name);
        source.Pitch = 2;
        stage.Seconds(0.3f);
        Assert.False(source.IsPlaying);

        source.Loop = true;
        source.Play();
        stage.Seconds(5);
        Assert.True(source.IsPlaying);
        source.Owner.SetActive(false);
        Assert.Empty(audio.Voices);
    });

    [Fact]
    public void What_is_no_sound_is_refused() =>
        Assert.All(new[] { 0, 30, 57, 99 }, x => Assert.Throws<InvalidDataException>(() => new AudioClip("noise", new byte[x])));
}
