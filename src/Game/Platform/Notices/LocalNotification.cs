namespace OrvikClient.Platform;

/// <summary>A notice that is planned, and how long it waits.</summary>
public sealed record LocalNotification(string Message, int DelayInSeconds, NotificationPriority Priority);
