namespace OrvikClient.Collection;

/// <summary>What the windows about a creature show of it.</summary>
public interface ICreatureInfoModel;
