namespace OrvikClient.UI.Core;

public class ShowOverlayArgs;
