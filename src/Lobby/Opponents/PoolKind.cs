namespace RuvAzor.Lobby;

internal enum PoolKind
{
    Arena,

    /// <summary>Those who have fought duels.</summary>
    Duel,
}
