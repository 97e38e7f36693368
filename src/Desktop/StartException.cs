namespace Desktop;

/// <summary>The game cannot begin, for a reason that the player can do something about.</summary>
public sealed class StartException(string message) : Exception(message);
