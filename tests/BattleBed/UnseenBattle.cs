using OrvikClient.Battle;
using OrvikClient.Data;
using OrvikClient.Logic;
using RuvAzor.Data;

namespace BattleBed;

/// <summary>A battle by the game's own rules that nobody watches: no scene, no pictures, no sounds. The game data and an engine are there.</summary>
public sealed class UnseenBattle : IDisposable
{
    public const float FrameSeconds = 1 / 30f;

    private readonly SceneObject field = new("field");

    /// <param name="enemy">How the enemy uses ultimate abilities.</param>
    public UnseenBattle(BattleCreatureDesc[] players, BattleCreatureDesc[] enemies, AbilityUsageStrategy enemy)
    {
        Fight = new Fight(field.AddComponent<BattleTaskManager>(), fx: null) { AIStrategy = enemy };
        var places = MakePlaces().ToList();
        Join(BattleSide.Enemy, enemies, places);
        Join(BattleSide.LocalPlayer, players, places);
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

    /// <summary>As they stand in the arenas.</summary>
    private IEnumerable<BattlePlace> MakePlaces()
    {
        foreach (var side in Enum.GetValues<BattleSide>())
        {
            float row = side == BattleSide.Enemy ? 33 : -33;
            foreach (var role in new[] { BattleRole.Ranged, BattleRole.Melee })
            {
                BattlePlaceType[] order = role == BattleRole.Ranged
                    ? [BattlePlaceType.Center, BattlePlaceType.Left, BattlePlaceType.Right]
                    : [BattlePlaceType.Right, BattlePlaceType.Left, BattlePlaceType.Center];
                for (int i = 0; i < order.Length; i++)
                {
                    var place = new SceneObject("place", field.Node).AddComponent<BattlePlace>();
                    place.Node.Position = new Vector3(((int)order[i] - 1) * 21, 0, row * (role == BattleRole.Ranged ? 1.1f : 1));
                    (place.side, place.battleRole, place.battlePlaceType, place.placeIndex) = (side, role, order[i], i);
                    yield return place;
                }
            }
        }
    }

    private void Join(BattleSide side, BattleCreatureDesc[] team, List<BattlePlace> places)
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
