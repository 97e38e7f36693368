namespace OrvikClient.App;

/// <summary>What a user event is about, where its type does not say everything.</summary>
public interface IUserEventArgs;
