namespace RuvAzor.Host;

/// <summary>Three figures that the lobby ranks players by, as it last heard of them.</summary>
public abstract class LastReportedFigures
{
    private (int Points, int Victories, int Defeats) known;

    /// <summary>True when one of them is new.</summary>
    protected bool Update(int points, int victories, int defeats)
    {
        var before = known;
        known = (points, victories, defeats);
        return known != before;
    }
}
