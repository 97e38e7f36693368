namespace OrvikClient.Fx;

/// <summary>What a <see cref="quality_type"/> means.</summary>
/// <param name="max_fork_depth">How often a branch of a branch branches.</param>
/// <param name="min_segment_apparent_size">Pixels of the shortest straight piece.</param>
/// <param name="max_segment_level">How often a piece is halved.</param>
internal sealed record lightning_quality(int max_fork_depth, float min_segment_apparent_size, int max_segment_level)
{
    private static readonly lightning_quality[] Known = [new(1, 100, 5), new(1, 80, 6), new(2, 50, 7), new(2, 25, 8)];

    public static lightning_quality Of(quality_type type) => Known[(int)type];
}
