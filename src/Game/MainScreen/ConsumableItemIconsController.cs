using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MainScreen;

/// <summary>The items that act now, with their time, and those that the player has and could use.</summary>
public sealed class ConsumableItemIconsController : Component
{
    private readonly RectNode itemsRoot;
    private readonly ConsumableItemIcon consumableItemIconTemplate;

    [NotCopied]
    private readonly List<ConsumableItemIcon> items = new(8);

    public void UpdateItems()
    {
        DeleteAll();
        long now = GameplayTime.UtcTicks;
        foreach (var type in Enum.GetValues<ConsumableItemType>().Order())
        {
            if (type is ConsumableItemType.PetEgg or ConsumableItemType.Pet)
                continue;
            if (type == ConsumableItemType.GuaranteedEventResourcesDrop)
                AddEventItems(now);
            else
                AddItem(type, now);
        }

        Owner.RecursiveUpdateLayout();
    }

    public void DeleteAll()
    {
        items.ForEach(x => x.Owner.Destroy());
        items.Clear();
    }

    protected override void OnEnable()
    {
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        Client.S.GameEvents.OnSecondsTick += GameEvents_OnSecondsTick;
        UpdateItems();
    }

    protected override void OnDisable()
    {
        if (Client.S?.GameEvents is not { } events)
            return;
        events.OnProfileUpdated -= GameEvents_OnProfileUpdated;
        events.OnSecondsTick -= GameEvents_OnSecondsTick;
    }

    private static ResourceParameters? ParametersOf(ConsumableItemData? data) =>
        data != null && data.Resource.CanUseConsumableItem() ? GlobalSettings.S.LoadParameters(data.Resource) : null;

    /// <summary>One icon a kind: what acts, or else the best that the player has.</summary>
    private void AddItem(ConsumableItemType type, long now)
    {
        if (ClientProfile.S.Items.FindInEffect(type, now) is { } active)
        {
            if (ParametersOf(StaticData.S.ConsumableItems.FirstOrDefault(active)) is { } looks)
                CreateItem().SetActivated(looks, active);
            return;
        }

        for (int level = 3; level > 0; level--)
        {
            if (StaticData.S.ConsumableItems.FirstOrDefault(type, level) is not { } data || ClientProfile.S.GetResource(data.Resource) < 1)
                continue;
            if (ParametersOf(data) is { } looks)
                CreateItem().SetReadyToUse(looks);
            return;
        }
    }

    /// <summary>Each event has items of its own, and they act side by side.</summary>
    private void AddEventItems(long now)
    {
        var acting = ClientProfile.S.Items.ActiveItems.FindAll(x => x.Type == ConsumableItemType.GuaranteedEventResourcesDrop && x.IsActive(now));
        foreach (var active in acting)
        {
            if (ParametersOf(StaticData.S.ConsumableItems.FirstOrDefault(active)) is { } looks)
                CreateItem().SetActivated(looks, active);
        }

        foreach (var data in StaticData.S.ConsumableItems.Values)
        {
            if (data.Type != ConsumableItemType.GuaranteedEventResourcesDrop
                || ClientProfile.S.GetResource(data.Resource) < 1
                || !Client.S.Profile.CheckConsumableItemForUsing(data.Resource, out _, out _)
                || ParametersOf(data) is not { } looks)
                continue;
            long? linked = data.Get<GuaranteedEventResourcesDropItemData>()?.LinkedEventDataRef;
            if (!acting.Exists(x => x.GuaranteedEventResourcesDrop?.LinkedEventDataRef == linked))
                CreateItem().SetReadyToUse(looks);
        }
    }

    private ConsumableItemIcon CreateItem()
    {
        var item = consumableItemIconTemplate.Instantiate(itemsRoot);
        item.OnItemClick += ItemSlot_OnItemClick;
        items.Add(item);
        return item;
    }

    private void ItemSlot_OnItemClick(ResourceType rType, bool isCanBeUsed) =>
        StateManager.S.ConsumeItemAsync(rType, isConsumableItemController: true).RunInParrallel(configureAwait: true);

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if ((changes & (ProfileUpdateFlags.Items | ProfileUpdateFlags.Progress)) != 0)
            UpdateItems();
    }

    private void GameEvents_OnSecondsTick()
    {
        items.ForEach(x => x.UpdateTimeView());
        if (items.Exists(x => x.NeedSwitchState))
            UpdateItems();
    }
}
