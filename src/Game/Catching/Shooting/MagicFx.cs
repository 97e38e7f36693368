using OrvikClient.Fx;
using RuvAzor.Data;

namespace OrvikClient.Catching;

/// <summary>What one element's beam looks and sounds like.</summary>
public sealed class MagicFx : Component
{
    private readonly ParticleFx? shootFxPrefab;
    private readonly lightning_bolt? lightningFxPrefab;

    private ParticleFx? shootFx;
    private lightning_bolt? lightningFx;
    private AudioSource? soundPlayer;
    private bool isVisible;

    /// <summary>Where it meets something, as long as it does.</summary>
    public ParticleFx? collFxPrefab { get; private set; }

    /// <summary>Each hit that hurts.</summary>
    public ParticleFx? hitFxPrefab { get; private set; }

    /// <summary>Small enough to see the creature behind it.</summary>
    public float hitScale { get; private set; } = 0.42f;

    /// <summary>Hangs glow, arc and sound to the hand.</summary>
    public void CreateFx(CatchHand hand, SceneObject endOfLightning, MagicElementsType magicType)
    {
        lightningFx = lightningFxPrefab?.Instantiate(hand.RefBulletStart);
        lightningFx?.set_target_obj(endOfLightning);
        shootFx = shootFxPrefab?.Instantiate(hand.RefShootFx);
        soundPlayer = hand.GetSoundPlayer(magicType);
        shootFx?.Owner.SetActive(false);
        SetVisible(false, false);
    }

    /// <param name="v">The wand is ready.</param>
    /// <param name="isShooting">The beam is there.</param>
    public void SetVisible(bool v, bool isShooting)
    {
        if (isVisible != v)
        {
            isVisible = v;
            if (v)
                shootFx?.Play();
            else
                shootFx?.Owner.SetActive(false);
        }

        soundPlayer?.Owner.SetActive(v && isShooting);
        lightningFx?.Owner.SetActive(v && isShooting);
    }
}
