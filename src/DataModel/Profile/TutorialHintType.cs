/*
 * Gives each hint its own bit, so that ProfileTutorial.CompletedHints can hold many in one number:
 * MapCollection and MapArena together are 17. The numbers are stored with the profile, so existing
 * ones must keep their meaning.
 */
namespace RuvAzor.Data;

/// <summary>The hints that a player sees only once.</summary>
[Flags]
public enum TutorialHintType
{
    None = 0,
    MapCollection = 1,
    CollectionCreature = 2,
    CreatureInfoTame = 4,
    CreatureInfoView = 8,
    MapArena = 16,
    ArenaBattleHint = 32,
    ArenaBattleFoundHint = 64,
    CreatureInfoParameters = 128,
    MagicCrystalsTooLow = 256,
    ArenaAdsWindow = 512,
    MapLoadedEventPosted = 1024,
    CampaignAdsWindow = 2048,
    HintsInBattle = 4096,
    QuestsAdsWindow = 8192,
    FirstPayment = 16384,
    MapLayersFirstHint = 32768,
    ClickStoneWorldHint = 65536,
    MoveStoneWorldHint = 131072,
    RotateArCreatureInfo = 262144,
    ScaleArCreatureInfo = 524288,
    MoveArCreatureInfo = 1048576,
    /// <summary>
    /// The bit before this one, 2097152, has no name here.
    /// </summary>
    DoubleTapInCatching = 4194304,
    RateWindowShown = 8388608,
    ChangePlayerName = 16777216,
    SlideToLookAroundHint = 33554432,
    NeedToMoveInRealWorldHint = 67108864,
    AbilityTargetInBattle = 134217728,
    NewCharacterConfig = 268435456,
    AmuletBonusWindow = 536870912,
    /// <summary>
    /// The highest positive bit of an int; further hints go into TutorialHintType2.
    /// </summary>
    GPSLinkButton = 1073741824,
}
