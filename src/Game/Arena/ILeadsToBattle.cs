namespace OrvikClient.Arena;

/// <summary>A window on the way to a fight. While it is open nobody leaves the map, so that whoever the player is about to fight is still there.</summary>
public interface ILeadsToBattle;
