/*
 * Continues the hints in a second set of bits, stored apart in ProfileTutorial.CompletedHints2.
 * The same number means another hint in each set: 2 is MapMovement here but CollectionCreature in
 * TutorialHintType, so the two must not be mixed or cast.
 */
namespace RuvAzor.Data;

/// <summary>More hints that a player sees only once.</summary>
[Flags]
public enum TutorialHintType2
{
    None = 0,
    EnergyOfferWindow = 1,
    MapMovement = 2,
    EnergyDepletion = 4,
    FreeEnergyRecharge = 8,
    CatchingFreezeUsing = 16,
    CatchingBombsUsing = 32,
    AmuletOfTimeFirstUsage = 64,
    AmuletOfTimeShopHilight = 128,
    CreaturesExchangeHint = 256,
    AutoCatchingHint = 512,
    ExorcismHint = 1024,
    NewCatchingFeedback = 2048,
    ArenaFirstTimeHint = 4096,
    NewCatchingFirstTime = 8192,
    IncubatorFirstTimeHint = 16384,
    IncubatorInventoryHint = 32768,
    IncubatorActivateEggHint = 65536,
    IncubatorAvailable = 131072,
    VIPModeOffer = 262144,
    InventoryButtonHint = 524288,
    NewCatchingInfo = 1048576,
    AutoCatchingInfo = 2097152,
    ForChangingCharacterHint = 4194304,
}
