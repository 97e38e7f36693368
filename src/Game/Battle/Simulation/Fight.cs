using OrvikClient.Data;

namespace OrvikClient.Battle;

/// <summary>
/// A running fight: who acts, who falls, who wins. Everybody joins before <see cref="Begin"/>; then <see cref="MakeActions"/> once a frame lets
/// them act until there is a winner.
/// </summary>
public sealed class Fight
{
    /// <summary>Everybody begins at another moment.</summary>
    private const int StartCooldowns = 8;

    private const int FirstPetCooldown = 6;

    private static readonly LogCat Log = new("Battle");

    /// <param name="taskManager">Of this fight alone.</param>
    /// <param name="fx">None when nobody watches.</param>
    public Fight(BattleTaskManager taskManager, IBattleFx? fx)
    {
        (TaskManager, Fx) = (taskManager, fx);
        Ultimates = new UltimateAttacks(this);
        taskManager.Fight = this;
    }

    public BattleInstance Model { get; } = new();

    public BattleTaskManager TaskManager { get; }

    public IBattleFx? Fx { get; }

    public UltimateAttacks Ultimates { get; }

    public BattleParameters Parameters { get; } = GlobalSettings.S.BattleParameters;

    /// <summary>How the enemy uses ultimate abilities.</summary>
    public AbilityUsageStrategy AIStrategy { get; set; } = new();

    /// <summary>For whoever looks for targets; used again with every look.</summary>
    internal List<BattleCreature> Candidates { get; } = new(6);

    /// <summary>A side's creatures stand in its list as they do on the field.</summary>
    public void Join(BattleCreature creature)
    {
        var team = Model.GetPlayer(creature.Side).Creatures;
        int place = team.FindIndex(x => x.Place!.Node.Position.X > creature.Place!.Node.Position.X);
        team.Insert(place < 0 ? team.Count : place, creature);
    }

    public void Join(PetBattleCreature pet) => Model.GetPlayer(pet.Side).PetCreature = pet;

    public void Begin()
    {
        float[] cooldowns = [.. Enumerable.Range(0, StartCooldowns).Select(x => x * Parameters.startCooldownSec)];
        Engine.Current.Luck.Shuffle(cooldowns);
        int next = 0;
        foreach (var creature in Model.EnemyPlayer.Creatures.Concat(Model.LocalPlayer.Creatures).ToArray())
        {
            creature.StartFight(cooldowns[next++ % StartCooldowns]);
            Model.ActiveCreatures.Add(creature);
            Model.AllCreatures.Add(creature);
        }

        Begin(Model.LocalPlayer.PetCreature, cooldowns[FirstPetCooldown]);
        Begin(Model.EnemyPlayer.PetCreature, cooldowns[FirstPetCooldown + 1]);
    }

    /// <summary>Lets everybody do what can be done in this frame.</summary>
    public void MakeActions()
    {
        // Whoever acts may end the fight or stop it for a while, and change the lists.
        for (int i = 0; i < Model.ActiveCreatures.Count && IsGoingOn; i++)
            Model.ActiveCreatures[i].TryMakeAutoAction();
        for (int i = 0; i < Model.AllPets.Count && IsGoingOn; i++)
            Model.AllPets[i].TryMakeAutoAction();
    }

    /// <summary>The creature has fallen; with the last one of its side the fight is decided.</summary>
    public void RemoveCreatureFromLogic(BattleCreature target)
    {
        Model.ActiveCreatures.Remove(target);
        Model.AllCreatures.Remove(target);
        target.UpdateMode = BaseBattleCreature.UpdateModeType.Default;
        TaskManager.RemoveTasksFor(target, applyLogic: false);
        target.IsHighlited = false;
        var player = Model.GetPlayer(target.Side);
        if (!player.Creatures.Remove(target))
            Log.LogError($"Cannot find creature {target} in player {player}!");
        if (player.IsBeaten)
            Model.Winner = Model.EnemyPlayer.IsBeaten ? BattleSide.LocalPlayer : BattleSide.Enemy;
    }

    private bool IsGoingOn => Model.Winner == null && !TaskManager.IsGameplayPaused;

    private void Begin(PetBattleCreature? pet, float cooldown)
    {
        if (pet == null)
            return;
        Model.AllPets.Add(pet);
        pet.StartFight(cooldown);
    }
}
