namespace OrvikClient.UI.Core.Exceptions;

/// <summary>A window was opened without what it tells of, and closes at once.</summary>
public sealed class NothingToShowException(string message) : Exception(message);
