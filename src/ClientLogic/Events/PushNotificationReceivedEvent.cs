using RuvAzor.Data;

namespace OrvikClient.Logic;

public sealed class PushNotificationReceivedEvent : IGameEvent
{
    public string ActionString { get; set; } = "";

    public PushActionType ActionType { get; set; }

    public Dictionary<string, string> AdditionalData { get; set; } = [];

    public PushActionButton? ActionButton { get; set; }
}
