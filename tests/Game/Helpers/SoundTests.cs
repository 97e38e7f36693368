using OrvikClient.Helpers;

namespace GameTests.Helpers;

public class SoundTests
{
    [Fact]
    public void One_piece_of_music_fades_into_the_next() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var source = new SceneObject("music").AddComponent<AudioSource>();
        var player = source.Owner.AddComponent<FadeAudioSource>();
        var gone = new List<string>();
        player.OnClipDeleted += x => gone.Add(x.Name);
        stage.Frames(1);
        var (day, night) = (TestSound.Silence("day", 100), TestSound.Silence("night", 100));

        player.Fade(day, 1, loop: false);
        Assert.Equal((day, true, 0f), (player.Clip, player.IsPlaying, player.Volume));
        stage.Seconds(10);
        Assert.Equal(0.5f, player.Volume, 0.01f);
        stage.Seconds(10.1f);
        Assert.Equal(1, player.Volume);

        player.Fade(night, 1, loop: true);
        stage.Seconds(18);
        Assert.Equal(day, player.Clip);
        stage.Seconds(2);
        Assert.Equal((night, true), (player.Clip, player.Loop));
        Assert.InRange(player.Volume, 0.04f, 0.2f);
        player.Stop();
        player.Stop();
        Assert.Equal(["day", "night"], gone);
        Assert.False(player.IsPlaying);
    });

    [Fact]
    public void A_looped_sound_is_not_begun_again() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var (thing, hum) = (new SceneObject("thing"), TestSound.Silence("hum", 2));
        thing.PlayLoopedSound2D(hum);
        stage.Seconds(1);
        thing.PlayLoopedSound2D(hum);
        Assert.Equal(1, thing.GetComponent<AudioSource>()!.Time, 0.05f);
        thing.GetComponent<AudioSource>()!.PlayOneShot([]);
        thing.PlayLoopedSound2D(null);
        Assert.Empty(stage.Engine.Audio.Voices);
    });

    [Fact]
    public void A_colour_swells_and_comes_back() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var plate = SceneObject.NewRect("plate").AddComponent<Plate>();
        plate.Color = new Color(1, 1, 1, 0.5f);
        var pulse = plate.Owner.AddComponent<PulseColor>();
        stage.Seconds(0.5f);
        Assert.True(plate.Color.R < 0.01f);
        Assert.Equal(0.5f, plate.Color.A);
        stage.Seconds(0.25f);
        Assert.Equal(0.5f, plate.Color.R, 0.05f);
        pulse.IsPlaying = false;
        Assert.Equal(new Color(1, 1, 1, 0.5f), plate.Color);
    });

    private sealed class Plate : Graphic;
}
