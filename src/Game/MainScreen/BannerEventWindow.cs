namespace OrvikClient.MainScreen;

/// <summary>A banner in the looks of an event.</summary>
public sealed class BannerEventWindow : BannerWindow;
