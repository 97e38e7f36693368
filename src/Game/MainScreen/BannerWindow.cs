using OrvikClient.UI.Core;

namespace OrvikClient.MainScreen;

/// <summary>Tells of a part of the game that has opened.</summary>
public sealed class BannerWindow : BaseWindow
{
    public enum BannerType
    {
        StartingGame = 0,
        Collection = 1,
        Arena = 2,
        Quests = 3,
        Campaign = 4,
        DuskWorld = 5,
        Halloween = 6,
        Shop = 7,
        TutorialEnd = 8,
        CreaturesExchange = 9,
        AutoCatching = 10,
        Exorcism = 11,
        Incubator = 12,
    }

    public override void OnBackButtonPressed()
    {
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public BannerType Type { get; set; }

        /// <summary>The player has closed it.</summary>
        public Action? OnClosed { get; set; }
    }
}
