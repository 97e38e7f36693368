using OrvikClient.Collection;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Profile;

/// <summary>The page of the character window about the player as he is: his level, what he is good at, and what he and his pet can do.</summary>
public sealed class CurrentCharacterWindow : Component
{
    private static readonly LogCat Log = new("UI");

    private readonly RectNode charsItemsRoot;
    private readonly CharacterStatsItem characterStatsPrefab;
    private readonly Text lbLevel;
    private readonly Bar barCount;
    private readonly Text lbExpCount;
    private readonly Text lbExpMax;
    private readonly Image CharacterAbilityIcon;
    private readonly Image PetAbilityIcon;
    private readonly SceneObject pPetAbility;
    private readonly SceneObject pAbilityInfoWindow;
    private readonly Image AbilityIcon;
    private readonly Text lbAbilityTitle;
    private readonly Text lbAbilityDesc;

    [NotCopied]
    private CharacterData? charData;

    [NotCopied]
    private PetData? dataPet;

    public void UpdateChars(CharacterWindow.WindowArgs args)
    {
        pAbilityInfoWindow.SetActive(false);
        charsItemsRoot.DestroyAllChildren();
        var (character, pet) = (Client.S.Profile.GetCharacterParameters(), Client.S.Profile.GetPetParameters());
        Add(CharacterStatsType.BaseDamage, PlayerImprovementType.Damage, character.BaseDamage, pet.BaseDamage);
        Add(CharacterStatsType.CatchDist, PlayerImprovementType.CatchDist, character.CatchingDistance, pet.CatchingDistance, Localizer.Get(LocKeys.metersShort));
        Add(CharacterStatsType.Time, PlayerImprovementType.TimeSec, character.CatchingTimeBonus, pet.CatchingTimeBonus, Localizer.Get(LocKeys.secondsShort), showSign: true);
        dataPet = ClientProfile.S.Base.PetId is { } petId ? StaticData.S.GetPetData(petId) : null;
        pPetAbility.SetActive(dataPet != null);
        PetAbilityIcon.Src = dataPet == null ? null : GlobalSettings.S.LoadPetViewParameters(dataPet)?.bBasicAbility.AbilityIcon;
        charData = StaticData.S.Characters.GetValueOrDefault(args.Profile?.CharacterDataRef ?? 0);
        CharacterAbilityIcon.Sprite = charData == null ? null : GlobalSettings.S.LoadCharacterAbilityIcon(charData.CharacterAbilityIconName);
        UpdateLevel(args.Profile);
    }

    public void OnShowCharacterAbilityInfo()
    {
        if (charData != null)
            ShowAbilityInfoWindow(CharacterAbilityIcon, charData.LocName, charData.LocAbilityDesc);
    }

    public void OnShowPetAbilityInfo()
    {
        if (dataPet != null)
            ShowAbilityInfoWindow(PetAbilityIcon, dataPet.AbilityLocName, dataPet.AbilityLocDescription);
    }

    public void OnHideAbilityInfo() => pAbilityInfoWindow.SetActive(false);

    private void ShowAbilityInfoWindow(Image icon, string title, string description)
    {
        pAbilityInfoWindow.SetActive(true);
        AbilityIcon.Sprite = icon.Sprite;
        (lbAbilityTitle.Value, lbAbilityDesc.Value) = (title, description);
        pAbilityInfoWindow.RecursiveUpdateLayout();
    }

    private void Add(CharacterStatsType type, PlayerImprovementType improvement, float value, float ofPet, string unit = "", bool showSign = false)
    {
        var row = characterStatsPrefab.Instantiate(charsItemsRoot);
        row.Owner.SetActive(true);
        row.Init(type, value, ClientProfile.S.Progress.GetUpgrade(improvement) + ofPet, showSign, unit);
    }

    /// <summary>The way to the next level is known of the player himself only.</summary>
    private void UpdateLevel(ProfileShortInfo? profile)
    {
        if (profile == null)
        {
            Log.LogError("Profile is null");
            return;
        }

        lbLevel.Value = $"{profile.Level}";
        if (profile.PlayerId != ClientProfile.S.PlayerId || StaticData.S.GetLevel(profile.Level) is not { } reached || StaticData.S.GetLevel(profile.Level + 1) is not { } next)
            return;
        int gained = ClientProfile.S.GetResource(ResourceType.Exp) - reached.NeedExpTotal;
        barCount.Value = next.NeedExp > 0 ? (float)gained / next.NeedExp : 1;
        lbExpCount.Value = FormatUtils.FormatCurrency(gained);
        lbExpMax.Value = FormatUtils.FormatCurrency(next.NeedExp);
    }
}
