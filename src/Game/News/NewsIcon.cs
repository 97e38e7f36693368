using OrvikClient.App;
using OrvikClient.MainScreen;
using OrvikClient.UI.Controls;

namespace OrvikClient.News;

/// <summary>The way to the news; it shines while there are some that the player has not looked at.</summary>
public sealed class NewsIcon : MapIcon
{
    private readonly SceneObject icon;
    private readonly SceneObject iconReady;
    private readonly BadgeView badge;

    public override Node? Waiting => iconReady.ActiveSelf ? iconReady.Node : null;

    public void OnIconClick() => NewsController.S.ShowNews();

    public override void UpdateView()
    {
        var news = NewsController.S;
        IsShown = news.HasNews() && !TutorialManager.TutorialActive;
        icon.SetActive(!news.HasNewNews);
        iconReady.SetActive(news.HasNewNews);
        badge.UpdateView(news.HasNewNews);
    }
}
