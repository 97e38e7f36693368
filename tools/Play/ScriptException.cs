namespace Play;

/// <summary>The script cannot go on, or what it expects is not there.</summary>
public sealed class ScriptException(string message) : Exception(message);
