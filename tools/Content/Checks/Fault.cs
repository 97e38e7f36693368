namespace ContentTool.Checks;

/// <summary>One mistake in the content: the record it sits in, and what is wrong with it.</summary>
public sealed record Fault(object Record, string Reason);
