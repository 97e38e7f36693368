using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Rules;

public class PetsTests
{
    private static readonly ResourceType Egg = ResourceType.PetEgg_001;

    private static ProfileBase Player => ServerProfile.S.Base;

    private static PetEggItemData EggData => StaticData.S.ConsumableItems[Egg].Get<PetEggItemData>()!;

    [Fact]
    public void An_egg_hatches_in_its_time_and_waits_for_the_player_over_a_restart() => TestServer.Run(async server =>
    {
        ServerProfile.S.ChangeResource(Egg, 1);
        var used = await server.Rules.UseConsumableItemAsync(Egg);
        Assert.Equal((ConsumableItemType.PetEgg, EggData.DataId), (used!.ItemType, used.LastIncubationEggTypeId));
        Assert.Equal(0, ServerProfile.S.GetResource(Egg));
        Assert.Equal(EggData.IncubationTotalTimeHours * 3600, server.Rules.GetIncubationSecondsLeft(EggData), 1);

        await server.Rules.SpeedUpIncubationAsync();
        Assert.Equal((EggData.IncubationTotalTimeHours - EggData.IncubationSessionTimeHours) * 3600, server.Rules.GetIncubationSecondsLeft(EggData), 1);
        server.Game.Pass(TimeSpan.FromHours(EggData.IncubationSpeedUpCoolDownTimeHours));
        await server.Rules.UpdateIncubationAsync();
        Assert.Equal(0, Player.StartIncubationSpeedUpTimeUTCTicks);

        server.Game.Pass(TimeSpan.FromHours(EggData.IncubationTotalTimeHours));
        ServerProfile.S.InitProfile(ServerProfile.S.ExportClientProfile(ProfileUpdateFlags.All), server.Controller);
        Assert.Equal(0, Player.LastIncubationTimeUTCTicks);
        Assert.True(server.Rules.GetIncubationSecondsLeft(EggData) < 0);

        await server.Rules.GetIncubatedPetAsync();
        var pet = Assert.Single(ServerProfile.S.Collection.Pets);
        Assert.Equal((EggData.PetId, 1, 1), (pet.DataRef, pet.Count, pet.Level));
        Assert.Equal((null, 0f), (Player.LastIncubationEggTypeId, Player.IncubationTimeSpendSeconds));
        await server.Rules.GetIncubatedPetAsync();
        server.Game.Log.ExpectError("No last incubation egg type id: ");
    });

    [Fact]
    public void A_pet_grows_by_its_copies_and_keeps_one() => TestServer.Run(async server =>
    {
        var data = StaticData.S.Pets[EggData.PetId];
        var pet = new CollectedPetInfo { DataRef = data.DataId, Level = 2, Count = 2 };
        ServerProfile.S.Collection.Pets = [pet];
        await server.Rules.ActivatePet(data.DataId);
        Assert.True(server.Controller.AddIncubatedDragonToConsumableItems());
        Assert.False(server.Controller.AddIncubatedDragonToConsumableItems());

        Assert.Equal(ProfileUpdateFlags.None, server.Controller.UpgradePetAsync(pet));
        pet.Count = ServerProfile.S.ChangeResource(data.PetType, 3);
        Assert.Equal(ProfileUpdateFlags.Progress | ProfileUpdateFlags.Collection, server.Controller.UpgradePetAsync(pet));
        Assert.Equal((3, 2, 2), (pet.Level, pet.Count, ServerProfile.S.GetResource(data.PetType)));
    });

    [Fact]
    public void A_character_is_paid_for_once() => TestServer.Run(async server =>
    {
        var (id, price) = StaticData.S.Characters.First(x => x.Value is { IsUnavailable: false, Unlock.Amount: > 0 }) is var found
            ? (found.Key, found.Value.Unlock!) : default;
        ServerProfile.S.ChangeResource(price.Type, -int.MaxValue);
        Assert.False((await server.Rules.UnlockCharacterAsync(id)).IsSuccessful);
        server.Game.Log.ExpectError($"not enought currency {price.Type} in amount {price.Amount}");

        ServerProfile.S.ChangeResource(price.Type, price.Amount * 2);
        Assert.Equal([id], (await server.Rules.UnlockCharacterAsync(id)).UnlockedCharacters);
        Assert.False((await server.Rules.UnlockCharacterAsync(id)).IsSuccessful);
        server.Game.Log.ExpectError($"Characters #{id} has been already unlocked");
        Assert.Equal(price.Amount, ServerProfile.S.GetResource(price.Type));
    });
}
