namespace OrvikClient.Data;

/// <summary>Only has to be there: a species without it cannot be used.</summary>
public sealed class CreatureBattleParameters : IAsset;
