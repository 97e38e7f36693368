using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>A profile on its way into the store. A pool that the player doesn't belong to has no group.</summary>
internal sealed record Upload(ProfilePackedInfo Profile, int? ArenaGroup, int? DuelGroup, Score[] Scores, bool CountsForEvent);
