using OrvikClient.Map;

namespace Play.Commands;

internal sealed class Walk : IPlayCommand
{
    private const float Patience = 120;

    public string Usage => "walk EAST NORTH";

    public string Help => "has the player walk so many metres of the map, as a tap there does, until he arrives";

    public Action<PlayedGame> Read(Words words)
    {
        var way = new Vector3(words.Number("EAST"), 0, words.Number("NORTH"));
        return game =>
        {
            game.WaitForGame();
            if (MapLocationController.S is not { } location || CharacterViewController.S is not { } avatar)
                throw new ScriptException("the map is not there");
            var goal = Coordinates.convertVectorToCoordinates(avatar.CurrentPosition + way);
            var result = location.SetManualPosition(avatar.CurrentPosition + way, fastMovement: false);
            if (result != ManualPositionResult.Proper)
                throw new ScriptException($"the player does not walk there: {result}");
            if (!game.Until(() => !avatar.IsMoving, Patience))
                throw new ScriptException("the player does not arrive");
            float missed = goal.DistanceFromPoint(location.ActualPosition!);
            if (missed > 1)
                throw new ScriptException(FormattableString.Invariant($"the player stopped {missed:f0} m before he was there"));
        };
    }
}
