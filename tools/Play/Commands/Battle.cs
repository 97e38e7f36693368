using System.Globalization;
using BattleBed;
using OrvikClient.App;
using OrvikClient.Logic;
using RuvAzor.Data;

namespace Play.Commands;

internal sealed class Battle : IPlayCommand
{
    private static readonly string[] Usual = ["Lavamitt,Serelith,Owlumen", "Puddlump,Kilnback,Dandelop"];

    public string Usage => "battle TYPE [MINE] [THEIRS]";

    public string Help => "goes from the map into a battle; teams are species such as Lavamitt,Serelith:12,Owlumen, with the player's level or their own";

    public Action<PlayedGame> Read(Words words)
    {
        var type = words.Choice<BattleType>("TYPE");
        string mine = words.AreOver ? Usual[0] : words.Text("MINE"), theirs = words.AreOver ? Usual[1] : words.Text("THEIRS");
        return game =>
        {
            game.WaitForGame();
            game.Finish(StateManager.S.SwitchToBattleAsync(SampleBattles.Make(type, MakeTeam(mine), MakeTeam(theirs))));
        };
    }

    private static BattleCreatureDesc[] MakeTeam(string names) => [.. names.Split(',').Select(static name =>
    {
        string[] parts = name.Split(':');
        int level = parts.Length > 1 ? int.Parse(parts[1], CultureInfo.InvariantCulture) : ClientProfile.S.Progress.Level;
        return SampleBattles.MakeCreature(Species.Find(parts[0]), level);
    })];
}
