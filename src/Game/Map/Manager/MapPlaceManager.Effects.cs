using OrvikClient.App;
using OrvikClient.Figures;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using OrvikClient.Platform;

namespace OrvikClient.Map;

/// <content>Things come and go softly: they grow out of a puff, one after the other, and shrink or dissolve when they leave.</content>
public sealed partial class MapPlaceManager
{
    private const float GrowSeconds = 0.4f;
    private const float ShrinkSeconds = 0.3f;

    /// <summary>Not nothing: what has no size has no directions either.</summary>
    private const float Tiny = 0.01f;

    private readonly ParticleFx? appearFx;
    private readonly RangeF appearFxRandomDelay = new(0.25f, 0.75f);
    private readonly float appearFxScale = 1;
    private readonly AudioClip? appearSound;

    /// <summary>Metres from which on nobody hears something appear.</summary>
    private readonly float appearSoundReach = 100;

    private readonly DissolveMeshFx? runAwayDisappearFx;
    private readonly DissolveMeshFx? catchedDisappearFx;
    private readonly DissolveMeshFx? disappearFx;

    [NotCopied]
    private readonly List<(float Time, Node Node)> fxRquests = new(16);

    /// <summary>Something new shows below the node: it grows after a moment, with the effect.</summary>
    public void PlayAppearFx(Node parent)
    {
        if (TutorialManager.TutorialActive)
            return;
        parent.SetLocalScale(Tiny);
        fxRquests.Add((Frame.Time + RandomExtensions.RandomFloat(appearFxRandomDelay.min, appearFxRandomDelay.max), parent));
    }

    public void PlayDisappearFxAndDelete(CreatureView view, DisapperType disapperType)
    {
        view.Node.SetParent(Node, keepWorld: true);
        var fx = disapperType switch
        {
            DisapperType.RunAway => runAwayDisappearFx,
            DisapperType.Caught => catchedDisappearFx,
            _ => disappearFx,
        };
        view.PlayFxOnMesh(fx, () => view.OrNone()?.Owner.Destroy());
    }

    /// <summary>Everything but creatures.</summary>
    public void PlayDisappearFxAndDelete(Component view)
    {
        view.Node.SetParent(Node, keepWorld: true);
        view.Node.ScaleTo(Tiny, ShrinkSeconds).Eased(Ease.InCubic).Then(view.Owner.Destroy);
    }

    private void UpdateFxRequests()
    {
        for (int i = fxRquests.Count - 1; i >= 0; i--)
        {
            var (time, node) = fxRquests[i];
            if (time > Frame.Time)
                continue;
            fxRquests.RemoveAt(i);
            if (!node.IsAlive())
                continue;
            node.ScaleTo(1, GrowSeconds).Eased(Ease.OutBack);
            if (!node.Owner.ActiveInHierarchy)
                continue;
            float nearness = 1 - GroundDistance(PlayerPos, node.Position) / appearSoundReach;
            if (nearness > 0)
                SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.Scene, appearSound, nearness);
            ParticleFx.FireAndForget(appearFx, Node, node.Position, scale: appearFxScale);
        }
    }
}
