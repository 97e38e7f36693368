using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Gifts;

/// <summary>Announces that the next creatures stay longer.</summary>
public sealed class AmuletBonusWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly Text lbInfo;
    private readonly LocKey infoPart1;
    private readonly LocKey infoAmuletName;
    private readonly LocKey infoPart2;
    private readonly LocKey infoCreaturesAmount;
    private readonly Color specialTextColor;

    public bool IsEventBlocked => true;

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        if (ClientProfile.S.Items.AmuletBonus is not { ActivityCounter: > 0 })
        {
            ClosePopupWindow();
            return;
        }

        OnLanguageChanged();
        AnalyticsController.TrackEvent(MetricaKeys.amuletBonusWindowWasOpened, new AnalyticsParam(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level));
        TutorialHintType.AmuletBonusWindow.MakeCompleted();
    }

    protected override void OnLanguageChanged()
    {
        string amulet = FormatUtils.Colored(specialTextColor, Localizer.Get(infoAmuletName));
        int left = ClientProfile.S.Items.AmuletBonus?.ActivityCounter ?? 0;
        string catches = FormatUtils.Colored(specialTextColor, Localizer.Get(infoCreaturesAmount, LocTag.Amount.To(left)));
        lbInfo.Value = $"{Localizer.Get(infoPart1)} {amulet}.\n \n{Localizer.Get(infoPart2)} {catches}";
    }
}
