namespace OrvikClient.App;

/// <summary>A bonus pack of a game event, and when that event began.</summary>
public sealed record EventLinkedBonusPackActivationData(long BonusPackId, long EventActivationTimeUtcTicks);
