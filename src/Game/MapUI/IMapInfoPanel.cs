namespace OrvikClient.MapUI;

/// <summary>What the main window shows of the thing that the player has tapped on.</summary>
public interface IMapInfoPanel
{
    /// <summary>The camera has come near.</summary>
    void OnAfterZoomIn();

    /// <summary>The camera is about to leave.</summary>
    void OnBeforeZoomOut();
}
