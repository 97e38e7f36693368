namespace OrvikClient.UI.Core;

/// <summary>What a window is opened with. Each window that wants something derives a class of its own, named <c>WindowArgs</c> or <c>Args</c> inside it.</summary>
public class BaseWindowArgs;
