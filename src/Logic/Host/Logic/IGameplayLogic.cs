namespace RuvAzor.Host;

/// <summary>The formulas for rewards, availability and events that rules and client share.</summary>
public interface IGameplayLogic;
