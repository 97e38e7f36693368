namespace OrvikClient.UI.Core;

/// <summary>A window that says whether the resource bar and the main buttons stay while it is on top. Windows that don't say hide both.</summary>
public interface ITopPanelHider
{
    bool ShowTopPanel { get; }

    bool ShowButtonsPanel { get; }
}
