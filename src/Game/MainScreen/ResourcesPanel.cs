using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MainScreen;

/// <summary>The bar at the top: the player, his energy and money, the world's name and the way to the settings. Numbers count to what is new.</summary>
public sealed partial class ResourcesPanel : Component
{
    private const float PulseScale = 1.25f;

    /// <summary>Energy is for the stone world alone: dim until the way there is open.</summary>
    private const float UselessAlpha = 0.4f;

    private readonly CharacterAvatarAndLevel pCharacterAvatarAndLevel;
    private readonly SceneObject pMapLayer;
    private readonly Text lbMapLayer;
    private readonly Control pEnergy;
    private readonly Image imgEnergy;
    private readonly Text lbEnergyCount;
    private readonly Image imgSoftCurrency;
    private readonly Text lbSoftCurrencyCount;
    private readonly Image imgHardCurrency;
    private readonly Text lbHardCurrencyCount;

    /// <summary>Seconds that experience takes to count up.</summary>
    private readonly float numberAnimTime = 1;

    private AudioClip? energySound;
    private AudioClip? softCurrencySound;
    private AudioClip? hardCurrencySound;
    private AudioClip? spendingSound;
    private readonly EnvelopeF evEnergyCounter = new();
    private readonly EnvelopeF evSoft = new();
    private readonly EnvelopeF evHard = new();
    private readonly EnvelopeF evExp = new();

    private ResourceParameters? energyCounterType;
    private int lastProcessedEnergyValue = -1;

    /// <summary>What the text says, so that it isn't written anew in each frame in which other numbers count.</summary>
    [NotCopied]
    private (int Count, int Max, Color Color)? shownEnergy;

    public TopPanelOverlay Parent { get; set; }

    public CharacterAvatarAndLevel CharacterAvatarAndLevel => pCharacterAvatarAndLevel;

    [NotCopied]
    public bool IsVisible { get; private set; }

    public bool IsAnimating =>
        evEnergyCounter.IsFadingOrJustFinished() || evSoft.IsFadingOrJustFinished() || evHard.IsFadingOrJustFinished() || evExp.IsFadingOrJustFinished();

    private static ClientProfile Player => ClientProfile.S;

    private static MapLayerType CurrentLayer => MapLocationController.S?.MapLayer ?? Player.CurrentWorld;

    private static MapLayerData? CurrentLayerData => StaticData.S.MapLayers.GetValueOrDefault(CurrentLayer);

    /// <summary>All values are there at once; those that are counted before the player's eyes go on.</summary>
    public void Show(MainWindowModeType buttonType)
    {
        bool isCounting = IsVisible && IsAnimating;
        if (!IsVisible)
        {
            IsVisible = true;
            Subscribe();
            if (energyCounterType == null)
                SetEnergyView();
        }

        if (!isCounting)
            UpdateProfileData();
        WindowModeChanged(buttonType);
    }

    public void Hide()
    {
        if (!IsVisible)
            return;
        IsVisible = false;
        Unsubscribe();
    }

    /// <summary>Counts the energy of the present world.</summary>
    public void SetEnergyView() => SetConsumeTypeView(CurrentLayerData?.EnergyType ?? ResourceType.StoneEnergy);

    /// <summary>Counts something else instead of energy.</summary>
    public void SetConsumeTypeView(ResourceType ct)
    {
        energyCounterType = GlobalSettings.S.LoadParameters(ct);
        UpdateProfileData();
    }

    /// <summary>Each frame: numbers on their way go on.</summary>
    public void UpdateAnimation()
    {
        float time = Frame.UnscaledDelta;
        evEnergyCounter.TimePass(time);
        evSoft.TimePass(time);
        evHard.TimePass(time);
        evExp.TimePass(time);
        if (IsAnimating)
            UpdateAnimatedValues();
    }

    public void UpdateProfileData()
    {
        UpdateCharacterAvatar();
        pCharacterAvatarAndLevel.SetVIPModeStatus(GameManager.S.IsVIPModeActive());
        if (energyCounterType != null)
            evEnergyCounter.Set(lastProcessedEnergyValue = Player.GetResource(energyCounterType.resType));
        evSoft.Set(Player.GetResource(ResourceType.SoftCurrency));
        evHard.Set(Player.GetResource(ResourceType.HardCurrency));
        evExp.Set(Player.GetResource(ResourceType.Exp));
        UpdateAnimatedValues();
    }

    public void UpdateCharacterAvatar()
    {
        pCharacterAvatarAndLevel.SetAvatar(Player.Base.CharacterDataRef);
        pCharacterAvatarAndLevel.SetLevel($"{Player.Progress.Level}");
    }

    public void UpdateAnimatedValues()
    {
        if (!IsVisible)
            return;
        UpdateEnergyCounterView();
        lbSoftCurrencyCount.Value = FormatUtils.FormatCurrency(evSoft.GetCeilInt());
        lbHardCurrencyCount.Value = FormatUtils.FormatCurrency(evHard.GetCeilInt());
        int level = Player.Progress.Level;
        if (StaticData.S.GetLevel(level) is { } reached && StaticData.S.GetLevel(level + 1) is { NeedExp: > 0 } next)
            pCharacterAvatarAndLevel.ProgressbarFillAmount((float)(evExp.GetCeilInt() - reached.NeedExpTotal) / next.NeedExp);
        CheckAndUpdateEnergyRestore();
    }

    /// <summary>Counts to what the player has now. What was spent goes at once.</summary>
    public void ChangeResources(ResourceChangeRecord[] changes)
    {
        if (!IsVisible)
            return;
        float time = UIAnimationGlobals.S.CounterLabelAnimTime;
        foreach (var change in changes)
        {
            if (change.ResourceType == ResourceType.Exp)
            {
                evExp.SetWithTime(change.NewValue, numberAnimTime);
                continue;
            }

            if (change.ResourceType == ResourceType.SoftCurrency)
                Count(evSoft, imgSoftCurrency, change.NewValue, time, change.Delta < 0 ? spendingSound : softCurrencySound);
            if (change.ResourceType == ResourceType.HardCurrency)
                Count(evHard, imgHardCurrency, change.NewValue, time, change.Delta < 0 ? spendingSound : hardCurrencySound);
            if (change.ResourceType == energyCounterType?.resType)
                Count(evEnergyCounter, imgEnergy, lastProcessedEnergyValue = change.NewValue, change.Delta < 1 ? 0 : time, change.Delta < 1 ? null : energySound);
        }

        UpdateAnimatedValues();
    }

    private static void Count(EnvelopeF counter, Image icon, int value, float time, AudioClip? sound = null)
    {
        SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, sound);
        counter.SetWithTime(value, time);
        UIItemsAnimationManager.Pulse(icon, 1, PulseScale, UIAnimationGlobals.S.ImagePulseTime);
    }

    private void UpdateEnergyCounterView()
    {
        if (energyCounterType is not { } shown)
            return;
        var looks = UIGlobals.S;
        int count = evEnergyCounter.GetCeilInt(), max = shown.Data?.MaxAmount ?? 0;
        var color = max < 1 ? looks.regularMagicCrystalsColor
            : count < StaticData.S.Settings.MagicCrystalsMinAmount ? looks.fewMagicCrystalsColor
            : count > max ? looks.manyMagicCrystalsColor
            : looks.regularMagicCrystalsColor;
        pEnergy.Alpha = TopPanelOverlay.IsMapLayersAvailable() ? 1 : UselessAlpha;
        imgEnergy.Src = shown.defaultIcon;
        if (shownEnergy == (count, max, color))
            return;
        shownEnergy = (count, max, color);
        lbEnergyCount.Value = FormatUtils.Colored(color, $"{count}") + (max < 1 ? "" : FormatUtils.Colored(looks.regularMagicCrystalsColor, $"/{max}"));
    }
}
