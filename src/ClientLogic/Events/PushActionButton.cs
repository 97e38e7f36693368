namespace OrvikClient.Logic;

public sealed class PushActionButton
{
    public PushActionType ActionType { get; set; }

    public string ActionString { get; set; } = "";

    public string Id { get; set; } = "";

    public string Text { get; set; } = "";
}
