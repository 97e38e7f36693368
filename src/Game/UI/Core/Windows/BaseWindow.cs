using OrvikClient.Platform;
using OrvikClient.UI.Core.Exceptions;

namespace OrvikClient.UI.Core;

/// <summary>
/// A screen or popup, on the topmost object of its template <c>Windows/CLASS</c>. Only <see cref="WindowManager"/> opens and closes it. The
/// hooks in the order of a window's life: <see cref="OnAwake"/> once, <see cref="OnMadeAhead"/> in those that are made early, <see cref="OnAfterCreated"/> with the arguments of each opening,
/// <see cref="OnAfterShow"/>, <see cref="OnUpdate(float)"/>, <see cref="OnBeforeHide"/>, <see cref="OnAddedToCache"/>.
/// </summary>
public abstract class BaseWindow : Component
{
    protected static readonly LogCat Log = new("UI");

    private readonly bool isPlayingSounds = true;
    private AudioClip? openingAudioClip;

    [NotCopied]
    private BaseWindowArgs? args;

    /// <summary>The class's own style with what the opening added.</summary>
    public WindowStyle WindowStyle => InternalWindowStyle | AdditionalWindowStyle;

    [NotCopied]
    public WindowStyle AdditionalWindowStyle { get; set; }

    /// <summary>It has been shown and not hidden since.</summary>
    [NotCopied]
    public bool IsVisible { get; private set; }

    /// <summary>It is closed and waits for its next opening.</summary>
    [NotCopied]
    public bool IsCached { get; private set; }

    protected virtual WindowStyle InternalWindowStyle => WindowStyle.Default;

    /// <summary>What the window was opened with; none when that is of another class.</summary>
    public T? Args<T>()
        where T : BaseWindowArgs => args as T;

    /// <summary>The same for a window that has nothing to show without: then it closes before anybody has seen it.</summary>
    protected T NeededArgs<T>()
        where T : BaseWindowArgs => Args<T>() ?? throw new NothingToShowException($"{GetType().Name} was opened without {typeof(T).Name}");

    public T? Cast<T>()
        where T : BaseWindow => this as T;

    /// <summary>Each window decides itself what the back key does.</summary>
    public abstract void OnBackButtonPressed();

    public void OnCreate(BaseWindowArgs? windowArgs)
    {
        args = windowArgs;
        OnAfterCreated();
    }

    public void OnShown()
    {
        if (IsVisible)
            return;
        PlayOpeningSound();
        Renew();
        IsVisible = true;
        OnAfterShow();
    }

    /// <summary>A window that fails at its end goes all the same: nobody could close what is no longer in the stack.</summary>
    public void OnBeforeHidden()
    {
        if (!IsVisible)
            return;
        Log.Try(OnBeforeHide);
        IsVisible = false;
    }

    public void Translate()
    {
        if (IsVisible)
            OnLanguageChanged();
    }

    public void AddToCache()
    {
        Log.Try(OnAddedToCache);
        IsCached = true;
    }

    /// <summary>It was made before anybody has asked for it.</summary>
    public void PrepareFirstOpening() => OnMadeAhead();

    public void RemoveFromCache() => IsCached = false;

    public void OnBgBlurred(BlurredBGRoot image) => OnAfterBgBlurred(image);

    /// <summary>What each showing begins with, whatever a window does in its own hooks.</summary>
    private protected virtual void Renew()
    {
    }

    protected virtual void OnAwake()
    {
    }

    /// <summary>What takes long at the first opening can be done now, while nobody waits for it. There are no arguments yet.</summary>
    protected virtual void OnMadeAhead()
    {
    }

    protected virtual void OnAfterCreated()
    {
    }

    protected virtual void OnAfterShow()
    {
    }

    /// <summary>For texts that no update of the profile writes anew.</summary>
    protected virtual void OnLanguageChanged()
    {
    }

    /// <summary>Each frame while the window is visible.</summary>
    protected virtual void OnUpdate(float dt)
    {
    }

    protected virtual void OnBeforeHide()
    {
    }

    protected virtual void OnBeforeDestroy()
    {
    }

    protected virtual void OnAddedToCache()
    {
    }

    protected virtual void OnAfterBgBlurred(BlurredBGRoot image)
    {
    }

    protected sealed override void OnCreate() => OnAwake();

    protected sealed override void OnUpdate()
    {
        if (IsVisible)
            OnUpdate(Frame.Delta);
    }

    protected sealed override void OnDestroy() => OnBeforeDestroy();

    private void PlayOpeningSound()
    {
        openingAudioClip ??= WindowManager.S.DefaultWindowOpeningSound;
        PlaySound(openingAudioClip);
    }

    private protected void PlaySound(AudioClip? clip)
    {
        if (isPlayingSounds)
            SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, clip);
    }
}
