using OrvikClient.Data;
using OrvikClient.Figures;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <content>Brings people, pets and creatures to their places.</content>
public sealed partial class BattleManager
{
    private readonly Node positions;
    private readonly Node characterPositions;
    private readonly float enemyBattleScale = 1.2f;
    private readonly float creatureApperanceDelaySec = 0.5f;
    private readonly AudioClip? soundArrival;

    /// <summary>A person with a pet for each side that has one.</summary>
    private void SpawnPeople()
    {
        foreach (var place in characterPositions.Owner.GetComponentsInChildren<BattleCharacterPlace>(includeInactive: false))
        {
            long? pet = place.isEnemy ? BattleBalancer.DrawPet(Desc!.EnemyLevel, Engine.Luck) : ClientProfile.S.Base.PetId;
            long person = place.isEnemy ? Desc!.EnemyCharacterId : Desc!.PlayerCharacterId;
            if (person != 0)
                SpawnCharacter(place, person, pet);
        }
    }

    private void SpawnCharacter(BattleCharacterPlace place, long person, long? pet)
    {
        var side = place.isEnemy ? BattleSide.Enemy : BattleSide.LocalPlayer;
        if (!StaticData.S.Characters.TryGetValue(person, out var data) || GlobalSettings.S.LoadCharacterView(data.PrefabName) is not { } template)
        {
            Log.LogError($"Failed to get character prefab for data id {person}!");
            return;
        }

        var view = template.Instantiate(place.Node);
        view.SetVisibleMagicWand(true);
        view.Owner.SetActive(true);
        view.ResetPRS();
        view.Node.SetLocalScale(place.scale);
        Model.GetPlayer(side).CharacterView = view;
        if (pet is { } id && StaticData.S.Pets.TryGetValue(id, out var petData) && GlobalSettings.S.SpawnPet(petData) is { } petView)
            SpawnPet(place, side, petData, petView, view);
    }

    private void SpawnPet(BattleCharacterPlace place, BattleSide side, PetData data, PetView view, CharacterView owner)
    {
        view.Init(owner, data.DataId, PetView.PetInitType.Battle);
        view.SetIdle();
        var pet = view.GetOrAddComponent<PetBattleCreature>();
        pet.Init(Fight, side, data, view);
        view.AlignAs(place.petPlace.Owner, scale: true);
        Fight.Join(pet);
    }

    /// <summary>One after the other, each with its effect.</summary>
    private async Task PlaceTeamAsync(BattleSide side, BattleCreatureDesc[]? team, CancellationToken ct)
    {
        var places = positions.Owner.GetComponentsInChildren<BattlePlace>(includeInactive: false);
        foreach (var (desc, species, place) in BattleTeamPlacer.Place(side, team ?? [], places))
        {
            var fx = Desc!.BattleType == BattleType.GladiatorArena ? place.enemyAssaultAppearFx ?? place.appearFx : place.appearFx;
            ParticleFx.FireAndForget(fx, Node, place.Node.Position, scale: place.appearFxScale);
            SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.Scene, soundArrival);
            if (place.isDelayedAppearance)
                await Frame.Delay(creatureApperanceDelaySec, ct);
            SpawnCreature(side, desc, species, place);
        }
    }

    private void SpawnCreature(BattleSide side, BattleCreatureDesc desc, CreatureParams species, BattlePlace place)
    {
        float scale = species.View.battleScale * (side == BattleSide.Enemy ? enemyBattleScale : 1);
        if (GlobalSettings.S.SpawnCreature(species, place.Node, scale) is not { } view)
            return;
        var creature = view.GetOrAddComponent<BattleCreature>();
        creature.Init(Fight, place, desc, side, species);
        Fight.Join(creature);
        BattleWindow.S.CreateHpBar(side).Follow(creature);
    }
}
