namespace MapKit;

/// <summary>One block of the town plan between its pavements, in town metres, with a number of its own to draw luck from.</summary>
internal readonly record struct TownBlock(long Id, double West, double North, double East, double South)
{
    public double Width => East - West;

    public double Depth => South - North;

    public double MiddleU => (West + East) / 2;

    public double MiddleV => (North + South) / 2;

    public double Chance(long question, long detail = 0) => StableHash.Fraction(Id, question, detail);

    public T Pick<T>(IReadOnlyList<T> choices, long question, long detail = 0) =>
        choices[(int)(StableHash.Of(Id, question, detail) % (uint)choices.Count)];
}
