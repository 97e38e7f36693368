using OrvikClient.Data;
using OrvikClient.MainScreen;
using RuvAzor.Data;

namespace OrvikClient.Map;

/// <summary>What is seen when something has been taken: it jumps up, and what it held appears in the bar.</summary>
public static class ItemCollecting
{
    public static async Task ShowCollectedAsync(this BaseItemView model, RewardList rewards)
    {
        await Engine.Current.Frame.Delay(model.PlayCollectAnimation());
        if (rewards.Rewards.FirstOrDefault() is { } first && GlobalSettings.S.FindParameters(first.Type) is { } looks)
            TopPanelOverlay.S?.SpawnObtainedClickableItemIndicator(looks.defaultIcon, first.Amount, showBackground: true, isCurrency: false);
    }
}
