namespace OrvikClient.UI.Core;

public class HideOverlayArgs;
