using OrvikClient.Data;
using OrvikClient.Figures;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>Who the player can be, or one character alone with the player's pet.</summary>
public sealed class CharacterPreviewArea : CarouselPreviewArea<CharacterPreviewArea, CharacterView>
{
    private readonly Node petPlacePoint;

    private PetView? petView;

    public void Show(long characterDataRef)
    {
        petView.OrNone()?.Owner.SetActive(false);
        Show(StaticData.S.Characters.Values.Where(x => x.AvailableToPlayer), Spawn, characterDataRef);
    }

    public void ShowOne(long characterDataRef)
    {
        if (characterDataRef < 1)
            return;
        ShowOne(characterDataRef, StaticData.S.Characters.GetValueOrDefault(characterDataRef) is { } data ? Spawn(data) : null);
        ShowPet();
    }

    public void HideCharacters() => PutAway();

    public CharacterData? GetCurrentCharacterData() => CenteredRef is { } shown ? StaticData.S.Characters.GetValueOrDefault(shown) : null;

    public void PlayHiringAnimation() => Centered?.StartCastAnimation(withFx: false);

    /// <summary>The player's own pet stands beside the character.</summary>
    public void ShowPet()
    {
        if (ClientProfile.S.Base.PetId is not { } owned || Centered is not { } character)
            return;
        if (!petView.IsAlive() || petView.PetId != owned)
        {
            if (StaticData.S.GetPetData(owned) is not { } data)
                return;
            petView.OrNone()?.Owner.Destroy();
            petView = GlobalSettings.S.SpawnPet(data);
        }

        if (!petView.IsAlive())
            return;
        petView.Init(character, owned, PetView.PetInitType.Preview);
        petView.Owner.SetActive(true);
        petView.Node.SetParent(petPlacePoint, keepWorld: false);
        petView.ResetPRS();
        petView.SetIdle();
        petView.Node.Rotation = character.Node.Rotation;
    }

    protected override void Place(CharacterView view, float fade) => view.UpdateFadeColor(fade);

    private CharacterView? Spawn(CharacterData data) => GlobalSettings.S.LoadCharacterView(data.PrefabName)?.Instantiate(Pool);
}
