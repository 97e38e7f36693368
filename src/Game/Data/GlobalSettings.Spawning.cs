using OrvikClient.Figures;
using OrvikClient.Helpers;
using OrvikClient.Map;
using RuvAzor.Data;

namespace OrvikClient.Data;

/// <content>Brings what the data describes into a scene, from its template. What has no template gives none.</content>
public sealed partial class GlobalSettings
{
    public CharacterView? LoadContractGiverView(string name) => Resources.Load<CharacterView>($"ContractGivers/{name}");

    public PetView? LoadPetView(string name) => Resources.Load<PetView>($"Pets/{name}");

    public EggView? LoadEggView(string name) => Resources.Load<EggView>($"PetEggs/{name}");

    public CreatureView? SpawnCreature(CreatureParams p, Node? parent, float scale)
    {
        var creature = Spawn<CreatureView>(p.View.creaturePrefabPath, parent, scale);
        creature?.Parameters = p;
        return creature;
    }

    public ChestView? SpawnChest(ChestParameters p, Node parent) => Spawn<ChestView>(p.chestPrefab, parent);

    public ClickableItemView? SpawnClickableItem(ClickableItemParameters p, Node parent)
    {
        var item = Spawn<ClickableItemView>(p.clickableItemPrefab, parent);
        item?.Parameters = p;
        return item;
    }

    public PortalView? SpawnPortal(PortalParameters p, Node parent) => Spawn<PortalView>(p.portalPrefab, parent);

    public PointOfInterestView? SpawnPointOfInterest(MapPointOfInterestData data, Node parent)
    {
        if (data.PrefabNames.RandomItem(Engine.Luck) is { } name)
            return Spawn<PointOfInterestView>($"PointsOfInterest/{name}", parent);
        Log.LogError($"PrefabNames are empty for data ${data}");
        return null;
    }

    public MineShaftView? SpawnMineShaft(MineShaftData data, Node parent, float scale)
    {
        if (data.PrefabName.Length > 0)
            return Spawn<MineShaftView>(LoadMineShaftParams(data.PrefabName)?.objectPrefab, parent, scale);
        Log.LogError($"PrefabName is empty for data ${data}");
        return null;
    }

    public PetDigItemView? SpawnPetDigItem(PetDigItemData itemData, Node parent) =>
        Spawn<PetDigItemView>($"PetDigItems/{itemData.PrefabName}", parent);

    public PetView? SpawnPet(PetData petData) => Spawn<PetView>($"Pets/{petData.PrefabName}", null);

    public EggView? SpawnPetEgg(PetEggItemData eggData) => Spawn<EggView>($"PetEggs/{eggData.EggPrefabName}", null);

    public CharacterView? SpawnRescuedCharacter(CharacterData data, Node parent, float scale) =>
        Spawn<CharacterView>($"Characters/{data.PrefabName}", parent, scale);

    private static T? Spawn<T>(string? template, Node? parent, float scale = 1)
        where T : Component
    {
        if (template == null || Resources.Load<T>(template) is not { } found)
            return null;
        var made = found.Instantiate(parent);
        made.ResetPRS();
        made.Node.SetLocalScale(scale);
        made.Owner.SetActive(true);
        return made;
    }
}
