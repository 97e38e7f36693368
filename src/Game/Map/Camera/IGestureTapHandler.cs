namespace OrvikClient.Map;

/// <summary>Beside a collider: something that happens when the player taps on it.</summary>
public interface IGestureTapHandler
{
    void DoClick();
}
