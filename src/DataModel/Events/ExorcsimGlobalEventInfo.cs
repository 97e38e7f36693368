/*
 * Carries the shared event's iteration, goal, player count and progress, and compares two such
 * states by value. Equality and hash code use the same four numbers, so a new field belongs in
 * both.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>The exorcism event that all players share: their common goal and how far they are.</summary>
[BinSerializable("864f53b9-4587-4521-87bf-27a578e004f1")]
public class ExorcsimGlobalEventInfo : Record, IEquatable<ExorcsimGlobalEventInfo>
{
    public int Iteration { get; set; }

    public int Goal { get; set; }

    public int PlayersCount { get; set; }

    public int Progress { get; set; }

    public bool Equals(ExorcsimGlobalEventInfo? other) =>
        other != null && (Iteration, Goal, PlayersCount, Progress)
        == (other.Iteration, other.Goal, other.PlayersCount, other.Progress);

    /// <summary>
    /// The cast gives null for another type, which compares as unequal.
    /// </summary>
    public override bool Equals(object? obj) => Equals(obj as ExorcsimGlobalEventInfo);

    /// <summary>
    /// The properties can change, so do not alter an instance while it is a key in a hash
    /// collection.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(Iteration, Goal, PlayersCount, Progress);

    protected override void Fields(FieldStream f)
    {
        Iteration = f.Int32(Iteration);
        Goal = f.Int32(Goal);
        PlayersCount = f.Int32(PlayersCount);
        Progress = f.Int32(Progress);
    }
}
