using OrvikClient.Battle;
using OrvikClient.Data;
using OrvikClient.Logic;
using RuvAzor.Host;

namespace BattleBed;

/// <summary>A battle by the game's own rules that nobody watches: no scene, no pictures, no sounds. The game data and an engine are there.</summary>
public sealed class UnseenBattle : IDisposable
{
    public const float FrameSeconds = 1 / 30f;

    private readonly SceneObject field = new("field");

    /// <param name="players">The player's team.</param>
    /// <param name="enemies">The other one.</param>
    /// <param name="enemy">How the enemy uses ultimate abilities.</param>
    /// <param name="myPet">The pet at the player's side.</param>
    /// <param name="theirPet">The pet at the enemy's side.</param>
    public UnseenBattle(BattleCreatureDesc[] players, BattleCreatureDesc[] enemies, AbilityUsageStrategy enemy, long? myPet = null, long? theirPet = null)
    {
        Fight = new Fight(field.AddComponent<BattleTaskManager>(), fx: null) { AIStrategy = enemy };

        // As they stand in the arenas.
        var places = Engine.Current.Resources.Load<SceneObject>("Battle/BattleSet")!.Node.Find("positions")!.Owner.Instantiate(field.Node)
            .GetComponentsInChildren<BattlePlace>(includeInactive: true);
        Join(BattleSide.Enemy, enemies, places);
        Join(BattleSide.LocalPlayer, players, places);
        Join(BattleSide.Enemy, theirPet);
        Join(BattleSide.LocalPlayer, myPet);
        Fight.Begin();
    }

    public Fight Fight { get; }

    public float Seconds { get; private set; }

    /// <summary>Plays one frame.</summary>
    public void Step()
    {
        Engine.Current.Step(FrameSeconds);
        Fight.MakeActions();
        Seconds += FrameSeconds;
    }

    public void Dispose()
    {
        Fight.TaskManager.StopAll();
        field.Destroy();
    }

    private void Join(BattleSide side, long? petId)
    {
        if (petId is not { } id)
            return;
        var pet = new SceneObject("pet", field.Node).AddComponent<PetBattleCreature>();
        pet.Init(Fight, side, StaticData.S.Pets[id], petView: null);
        Fight.Join(pet);
    }

    private void Join(BattleSide side, BattleCreatureDesc[] team, IReadOnlyList<BattlePlace> places)
    {
        foreach (var (desc, species, place) in BattleTeamPlacer.Place(side, team, places))
        {
            var creature = new SceneObject(species.Data.LocName, field.Node);
            creature.Node.Position = place.Node.Position;
            UnseenBody.Give(creature, species);
            var fighter = creature.AddComponent<BattleCreature>();
            fighter.Init(Fight, place, desc, side, species);
            Fight.Join(fighter);
        }
    }
}
