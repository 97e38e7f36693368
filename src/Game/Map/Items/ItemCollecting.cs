using OrvikClient.Data;
using OrvikClient.MainScreen;
using RuvAzor.Data;

namespace OrvikClient.Map;

/// <summary>What is seen when something has been taken: it jumps up, and what it held appears in the bar.</summary>
public static class ItemCollecting
{
    /// <summary>The share of the jump after which it is too small to be seen.</summary>
    private const float Gone = 0.6f;

    public static async Task ShowCollectedAsync(this BaseItemView model, RewardList rewards)
    {
        float seconds = model.PlayCollectAnimation();
        await Engine.Current.Frame.Delay(seconds * Gone);
        if (rewards.Rewards.FirstOrDefault() is { } first && GlobalSettings.S.FindParameters(first.Type) is { } looks)
            TopPanelOverlay.S?.SpawnObtainedClickableItemIndicator(looks.defaultIcon, first.Amount, showBackground: true, isCurrency: false);
        await Engine.Current.Frame.Delay(seconds * (1 - Gone));
    }
}
