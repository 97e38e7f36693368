using OrvikClient.App;
using OrvikClient.Catching;
using OrvikClient.Data;
using RuvAzor.Data;

namespace Play.Commands;

internal sealed class Catch : IPlayCommand
{
    public string Usage => "catch SPECIES [TYPE] [BEHAVIOUR]";

    public string Help => "goes from the map into a catch of a species, such as catch Nimbram Default Behaviour_WithAttack";

    public Action<PlayedGame> Read(Words words)
    {
        string species = words.Text("SPECIES");
        var type = words.AreOver ? CatchType.Default : words.Choice<CatchType>("TYPE");
        var behaviour = words.AreOver ? AIBehaviourType.Behaviour_Default : words.Choice<AIBehaviourType>("BEHAVIOUR");
        return game =>
        {
            _ = game.Engine;
            game.Finish(StateManager.S.SwitchToCreatureCatchAsync(
                new CatchDesc { cType = type, AIBehaviour = behaviour, Parameters = GlobalSettings.S.LoadParameters(Species.Find(species)) }));
        };
    }
}
