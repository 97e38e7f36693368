using OrvikClient.Platform;

namespace GameTests.Platform;

public class SoundManagerTests
{
    [Fact]
    public void Music_goes_on_by_itself_and_follows_the_players_wishes() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game, new Resources(Path.Combine(AppContext.BaseDirectory, "resources")));
        var sound = stage.Engine.Resources.Load<SoundManager>("SoundManager")!.Instantiate();
        var played = new List<string>();
        void Listen(float seconds)
        {
            for (float t = 0; t < seconds; t++)
            {
                stage.Seconds(1);
                foreach (var voice in stage.Engine.Audio.Voices.Where(x => !x.IsOneShot && (x.Time < 1 || x.Clip.Name != played.LastOrDefault())))
                    played.Add(voice.Clip.Name);
            }
        }

        sound.PlayMusic(SoundManager.Music.Menu);
        Listen(700);
        Assert.True(played.Count >= 3, string.Join(' ', played));
        Assert.Equal(["Music/MapDay", "Music/MapStroll"], played.Distinct().Order());
        Assert.DoesNotContain(played.Zip(played.Skip(1)), static x => x.First == x.Second);
        stage.Minimise(TimeSpan.FromHours(12));
        played.Clear();
        Listen(300);
        Assert.Contains("Music/MapNight", played);

        sound.MusicVolume = 0.5f;
        Assert.Equal(-40, stage.Engine.Audio.GetParameter("Music_Volume"));
        Assert.Single(stage.Engine.Audio.Voices);
        sound.MusicVolume = 0;
        stage.Seconds(1);
        Assert.Empty(stage.Engine.Audio.Voices);
        sound.MusicVolume = 1;
        sound.MusicVolume = 0;
        stage.Seconds(1);
        Assert.Empty(stage.Engine.Audio.Voices);
        sound.MusicVolume = 1;
        stage.Seconds(1);
        Assert.Single(stage.Engine.Audio.Voices);

        played.Clear();
        sound.PlayMusic(SoundManager.Music.Battle);
        Listen(10);
        Assert.Contains(played[^1], new[] { "Music/Battle", "Music/Arena" });
    });
}
