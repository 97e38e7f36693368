using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>
/// Brings what has happened into the client's copy of the profile, and tells windows and scenes. A view that fails keeps no other from hearing it.
/// </summary>
public sealed class GameEvents : IEventConverter
{
    private readonly Dictionary<Type, Action<IGameEvent>> handlers = new(16);
    private readonly ClientProfile profile;
    private readonly StaticData staticData = StaticData.S;

    public GameEvents(ClientProfile profile)
    {
        this.profile = profile;
        AddEventHandler<ResourcesChangedEvent>(DoResourcesChanged);
        AddEventHandler<ProfileUpdatedEvent>(x => DoProfileUpdated(x.Profile));
        AddEventHandler<PushNotificationReceivedEvent>(x => OnPushNotificationReceived.TellEach(x));
        AddEventHandler<PlayerLevelUpEvent>(x => OnPlayerLevelUp.TellEach(x));
        AddEventHandler<ItemPurchasedEvent>(x => OnItemPurchased.TellEach(x));
        AddEventHandler<ItemPurchaseFailedEvent>(x => OnItemPurchaseFailed.TellEach(x));
        AddEventHandler<MapQuadsUpdatedEvent>(x => OnMapUpdated.TellEach(x));
        AddEventHandler<CampaignStartEvent>(x => OnCampaignStart.TellEach(x));
        AddEventHandler<ContractRemovedEvent>(x => OnContractRemoved.TellEach(x));
    }

    public event Action<ResourceChangeRecord[]>? OnResourcesChanged;

    public event Action<ProfileUpdateFlags>? OnProfileUpdated;

    public event Action<PlayerLevelUpEvent>? OnPlayerLevelUp;

    public event Action<PushNotificationReceivedEvent>? OnPushNotificationReceived;

    public event Action<MapQuadsUpdatedEvent>? OnMapUpdated;

    public event Action<ItemPurchasedEvent>? OnItemPurchased;

    public event Action<ItemPurchaseFailedEvent>? OnItemPurchaseFailed;

    public event Action<CampaignStartEvent>? OnCampaignStart;

    public event Action<ContractRemovedEvent>? OnContractRemoved;

    /// <summary>Once a second while a player is there.</summary>
    public event Action? OnSecondsTick;

    public void AddEventHandler<T>(Action<T> handler)
        where T : IGameEvent
    {
        if (!handlers.TryAdd(typeof(T), x => handler((T)x)))
            throw new InvalidOperationException($"Event handler for {typeof(T).Name} already exists");
    }

    public void ApplyEvent(IGameEvent ev)
    {
        if (!handlers.TryGetValue(ev.GetType(), out var handle))
            throw new InvalidOperationException($"Event handler for {ev.GetType().Name} is not found");
        handle(ev);
    }

    public void AddToQueue(IGameEvent ev, Queue<IGameEvent> gameEventsQueue)
    {
        if (ev is ProfileUpdatedEvent { Profile.Progress: { } progress } && profile.ActualResources is { } known)
        {
            var changes = TakeChanges(progress, known);
            if (changes.Length > 0)
                gameEventsQueue.Enqueue(new ResourcesChangedEvent { Changes = changes });
        }

        gameEventsQueue.Enqueue(ev);
    }

    public void DoProfileUpdated(ProfileFullInfo update)
    {
        var changes = update.Changes;
        profile.ChangeProfile(update);
        OnProfileUpdated.TellEach(changes);
    }

    /// <summary>For what was changed in the client's copy directly.</summary>
    public void DoProfileUpdated(ProfileUpdateFlags changes)
    {
        if (changes != ProfileUpdateFlags.None)
            OnProfileUpdated.TellEach(changes);
    }

    /// <summary>Nothing happens without a player.</summary>
    public void DoSecondsTimerTick()
    {
        if (!profile.IsLoggedIn)
            return;
        OnSecondsTick.TellEach();
        Client.S.Profile.DoSecondsTimerTick();
    }

    private ResourceChangeRecord[] TakeChanges(ProfileProgress progress, Dictionary<ResourceType, int> known)
    {
        var changes = staticData.Resources.Keys
            .Select(x => new ResourceChangeRecord(x, known.GetValueOrDefault(x), progress.GetResource(x)))
            .Where(x => x.Delta != 0)
            .ToArray();
        changes.ForEach(x => known[x.ResourceType] = x.NewValue);
        return changes;
    }

    /// <summary>An operation may have changed the copy already; so the new amounts count, not the differences.</summary>
    private void DoResourcesChanged(ResourcesChangedEvent ev)
    {
        if (ev.Changes.Length == 0)
            return;
        foreach (var change in ev.Changes)
            profile.ChangeResource(change.ResourceType, change.NewValue - profile.GetResource(change.ResourceType));
        OnResourcesChanged.TellEach(ev.Changes);
    }
}
