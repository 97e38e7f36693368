using OrvikClient.Data;
using OrvikClient.Figures;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>The pets that the player has or can get.</summary>
public sealed class CharacterPetPreviewArea : CarouselPreviewArea<CharacterPetPreviewArea, PetView>
{
    private const float Turn = 135;
    private const float Size = 1.5f;

    public void Show(long? petDataRef) => Show(StaticData.S.Pets.Values.Where(IsOffered), GlobalSettings.S.SpawnPet, petDataRef);

    public void ShowOne(long? petDataRef)
    {
        if (petDataRef is { } pet)
            ShowOne(pet, StaticData.S.GetPetData(pet) is { } data ? GlobalSettings.S.SpawnPet(data) : null);
    }

    public void HidePets() => PutAway();

    public PetData? GetCurrentPetData() => CenteredRef is { } shown ? StaticData.S.GetPetData(shown) : null;

    public void PlayHireAnimation() => Centered?.PlayHireAnim();

    protected override void Place(PetView view, float fade)
    {
        view.Node.Rotation = Rotation.FromEuler(0, Turn, 0);
        view.Node.LocalScale = new Vector3(Size);
        view.SetPreview();
        view.UpdateFadeColor(fade);
    }

    private static bool IsOffered(PetData data) => data.AvailableToPlayer
        && (StaticData.S.GetConsumableItemDataByPetid(data.DataId) != null || ClientProfile.S.Collection.Pets.Any(x => x.DataRef == data.DataId));
}
