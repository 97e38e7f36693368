using SceneEngine;

namespace EngineTests.Motion;

public class SmoothingTests
{
    [Fact]
    public void It_arrives_without_overshooting_whatever_the_frame_rate()
    {
        float Follow(int steps)
        {
            float place = 0, velocity = 0;
            for (int i = 0; i < steps; i++)
            {
                place = Smoothing.Damp(place, 10, ref velocity, 0.5f, 0.5f / steps);
                Assert.InRange(place, 0, 10);
            }

            return place;
        }

        Assert.Equal(Follow(1), Follow(100), 0.01f);
        Assert.InRange(Follow(30), 5, 7);
    }

    [Fact]
    public void Noise_is_smooth_steady_and_uses_its_range()
    {
        float[] row = [.. Enumerable.Range(0, 5000).Select(i => Noise.At(i * 0.1f - 250, i * 0.037f))];
        Assert.All(row.Zip(row.Skip(1)), x => Assert.True(MathF.Abs(x.First - x.Second) < 0.25f));
        Assert.Equal(0.5f, row.Average(), 0.05f);
        Assert.True(row.Min() < 0.2f && row.Max() > 0.8f);
        Assert.Equal(row[77], Noise.At(77 * 0.1f - 250, 77 * 0.037f));
    }
}
