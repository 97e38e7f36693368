namespace Play;

/// <summary>Whether a condition holds now.</summary>
/// <param name="Found">What there is instead, for whoever reads why a script failed.</param>
public readonly record struct Answer(bool Holds, string Found);
