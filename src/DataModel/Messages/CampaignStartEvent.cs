/*
 * Signals a campaign start by its type alone, carrying no data.
 */
namespace RuvAzor.Data;

public class CampaignStartEvent : IGameEvent;
