namespace OrvikClient.Helpers;

/// <summary>When <see cref="GizmoRef"/> and <see cref="UIGizmoRef"/> make their instance without being asked for it.</summary>
public enum CreationTime
{
    AtCreation = 0,
    BeforeFirstFrame = 1,
}
