namespace OrvikClient.Map;

/// <summary>One thing on the map.</summary>
public sealed class PlacePoint
{
    public bool IsAlive => true;

    public bool IsBeingRotated { get; set; }

    public Vector3 WorldPos { get; set; }

    public PlaceView.CameraPositionPlace? CameraPlace => null;

    public Node? ObjectRef => null;

    public void SetViewed()
    {
    }
}

public sealed class PlaceView : Component
{
    public readonly record struct CameraPositionPlace(Node positionRef, Node cameraTargetRef, Node cameraPositionRef);
}
