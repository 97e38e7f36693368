/*
 * Plays the game's own films in an overlay behind the IAdNetwork interface. Create returns a Film,
 * whose Load and Show start tasks that nobody awaits; results come only through its events, raised
 * by way of RunAside. Formats other than rewarded video get a Film that always fails to load. The
 * films of a network share isPrepared, so the pause before loading is skipped once one has got
 * through it.
 */
using LibCore.Running;
using OrvikClient.UI.Core;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>Stands in for a network of advertisers: its videos are short films about the game's own creatures. It has nothing else to show.</summary>
public sealed class FilmNetwork : IAdNetwork
{
    private const int PreparingMilliseconds = 500;

    private readonly MainThread game = MainThread.Current;

    /// <summary>Only the first film has to be waited for.</summary>
    private bool isPrepared;

    public void Initialize(Action completed) => game.RunAside(completed).RunInParrallel(configureAwait: true);

    public IAdvert Create(AdFormat format, string unitId, BannerPlace? place = null) => new Film(this, exists: format == AdFormat.RewardedVideo);

    private sealed class Film(FilmNetwork network, bool exists) : IAdvert
    {
        public event Action? Loaded;

        public event Action<string>? FailedToLoad;

        public event Action? Opening;

        public event Action<string>? FailedToShow;

        public event Action? EarnedReward;

        public event Action? Closed;

        public event Action? LeavingApplication
        {
            // A film never sends the player to another app, so handlers needn't be kept.
            add { }
            remove { }
        }

        /// <summary>
        /// Readiness belongs to the network: after the first preparation a new rewarded film counts
        /// as loaded even before its own Load.
        /// </summary>
        public bool IsLoaded => exists && network.isPrepared;

        public void Load(AdRequest request) => LoadAsync().RunInParrallel(configureAwait: true);

        public void Show() => ShowAsync().RunInParrallel(configureAwait: true);

        public void Destroy()
        {
        }

        private async Task LoadAsync()
        {
            // Films that start loading during the first pause each wait the full 500 milliseconds
            // too.
            if (!network.isPrepared)
                await network.game.Delay(PreparingMilliseconds);
            // Set before Loaded is raised, so that a handler already finds IsLoaded true.
            network.isPrepared = true;
            await network.game.RunAside(() =>
            {
                if (exists)
                    Loaded?.Invoke();
                else
                    FailedToLoad?.Invoke("nothing to show");
            });
        }

        private async Task ShowAsync()
        {
            // Without a screen only FailedToShow is raised, neither Opening nor Closed.
            if (WindowManager.S?.ShowOverlay<FilmOverlay>() is not { } screen)
            {
                await network.game.RunAside(() => FailedToShow?.Invoke("there is no screen"));
                return;
            }

            await network.game.RunAside(() => Opening?.Invoke());
            bool wasSeen = await screen.PlayAsync();
            await network.game.RunAside(() =>
            {
                // The reward has to come before Closed: AdMobController reads its flag while
                // handling Closed, and the other order could report a watched film as SKIPPED.
                if (wasSeen)
                    EarnedReward?.Invoke();
                Closed?.Invoke();
            });
        }
    }
}
