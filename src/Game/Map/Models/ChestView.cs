using System.Collections;
using OrvikClient.Fx;
using SceneEngine.Models;

namespace OrvikClient.Map;

/// <summary>A chest: something inside wants out until it is opened.</summary>
public sealed class ChestView : BaseItemView
{
    private const string OpenClip = "Open";

    /// <summary>So fast that the clip is over within a frame.</summary>
    private const float AtOnce = 1000;

    private readonly ParticleFx? readyToOpenFxPrefab;
    private readonly ParticleFx? openFxPrefab;
    private bool isOpened;

    [NotCopied]
    private ParticleFx? readyToOpenFx;

    /// <summary>One among many.</summary>
    public void SetSimpleView() => (Model.ReceivesShadows, Model.CastsShadows) = (false, true);

    /// <summary>Seen from close by.</summary>
    public void SetDetailView() => (Model.ReceivesShadows, Model.CastsShadows) = (true, true);

    public void SetOpenedState(bool value)
    {
        if (isOpened != value)
            Player.Play(value ? OpenClip : IdleClip, AtOnce);
        isOpened = value;
        ShowReadiness();
    }

    /// <summary>The lid flies open; ends when it rests.</summary>
    public IEnumerator OpenAsync()
    {
        SetDetailView();
        readyToOpenFx.OrNone()?.StartFadeFx();
        if (Player.Find(OpenClip) is { } clip)
        {
            Player.Play(clip);
            PlaySound();
            yield return Wait.Seconds(clip.EventFrame / (float)clip.FrameRate);
            ParticleFx.FireAndForget(openFxPrefab, Model.PointNode(PointNames.Opening));
            yield return Wait.Seconds(clip.Length - clip.EventFrame / (float)clip.FrameRate);
        }

        isOpened = true;
        ShowReadiness();
    }

    /// <summary>Dissolves it, and tells when it has gone.</summary>
    public void PlayFxOnMesh(DissolveMeshFx? template, Action onComplete)
    {
        if (!template.IsAlive())
        {
            onComplete();
            return;
        }

        SetDetailView();
        var fx = template.Instantiate(Node);
        fx.Renderer = Model;
        fx.OnCompleted += onComplete;
        fx.Play(-1, 1);
    }

    protected override void OnStart() => ShowReadiness();

    private void ShowReadiness()
    {
        if (!isOpened && !readyToOpenFx.IsAlive())
            readyToOpenFx = ParticleFx.FireAndForget(readyToOpenFxPrefab, Node);
        else if (isOpened)
            ParticleFx.Kill(readyToOpenFx);
    }
}
