namespace OrvikClient.Platform;

/// <summary>Of several notices for one day the most important one is shown.</summary>
public enum NotificationPriority
{
    Low = 0,
    Normal = 1,
    Hight = 2,
    Highest = 3,
    Critical = 4,
}
