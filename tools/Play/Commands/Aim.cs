using OrvikClient.Catching;

namespace Play.Commands;

internal sealed class Aim : IPlayCommand
{
    /// <summary>How long ago the hand has seen where the creature was.</summary>
    private const int ReactionFrames = 14;

    /// <summary>Shares of the way that a hand makes up for in a second, and its greatest speed in pixels.</summary>
    private const float Eagerness = 5;
    private const float Fastest = 600;

    /// <summary>Degrees that the camera turns for a pixel with the usual settings.</summary>
    private static readonly Vector2 DegreesPerPixel = new(0.34f, 0.175f);

    public string Usage => "aim SECONDS [CONDITION]";

    public string Help => "follows the creature of a catch with the pressed mouse, as an ordinary player does, until the condition holds";

    public Action<PlayedGame> Read(Words words)
    {
        float seconds = words.Amount("SECONDS");
        var end = words.AreOver ? null : words.Condition();
        return game =>
        {
            var input = game.Engine.Input;
            var place = game.Engine.Screen.Size * new Vector2(0.3f, 0.25f);
            var seen = new Queue<Vector2>();
            input.ReportMouse(place);
            game.Frame();
            input.ReportButton(0, true);
            game.Until(
                () =>
                {
                    if (end?.Invoke(game).Holds == true)
                        return true;
                    if (CatchManager.S is not { CurrentStep: CatchManager.StepType.Catch } catching)
                        return CatchManager.S?.IsDecided != false;
                    seen.Enqueue(ErrorOf(catching));
                    if (seen.Count > ReactionFrames)
                    {
                        var way = seen.Dequeue() / DegreesPerPixel * Eagerness;
                        place += way * (Math.Min(1, Fastest / Math.Max(1, way.Length())) * PlayedGame.FrameSeconds);
                        input.ReportMouse(place);
                    }

                    return false;
                },
                seconds);
            input.ReportButton(0, false);
            game.Frame();
        };
    }

    /// <summary>Degrees to the right and up from the crosshair to what the player wants to hit.</summary>
    private static Vector2 ErrorOf(CatchManager catching)
    {
        var camera = catching.MainCamera;
        var wanted = CatchTargetingPlane.S.TargetWorldPosition ?? catching.TargetCreaturePos + new Vector3(0, 1.6f, 0);
        var seen = Vector3.Transform(wanted, camera.View);
        return new Vector2(MathF.Atan2(seen.X, seen.Z), MathF.Atan2(seen.Y, seen.Z)) * Rotation.ToDegrees;
    }
}
