using OrvikClient.Helpers;

namespace OrvikClient.Catching;

/// <summary>Floats above the creature: an arrow for beginners, and a bar that comes when its value changes and goes after a while.</summary>
public sealed class HpBar3D : Component
{
    private const float NoTime = -1;

    private readonly SceneObject tutorialRoot;
    private readonly SceneObject? autoHideRoot;
    private readonly Node? barFill;
    private readonly float autoHideTime = NoTime;

    private float value;
    private float visibleValue = NoTime;
    private float autoHideTimer = NoTime;

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            if (this.value == value)
                return;
            this.value = value;
            UpdateView();
        }
    }

    public void SetTutorialVisible(bool v) => tutorialRoot.SetActive(v);

    public void ForceHide()
    {
        if (autoHideTime <= 0)
            return;
        autoHideRoot?.SetActive(false);
        autoHideTimer = NoTime;
    }

    protected override void OnCreate()
    {
        SetTutorialVisible(false);
        UpdateView();
        ForceHide();
    }

    protected override void OnUpdate()
    {
        if (autoHideTimer > 0 && (autoHideTimer -= Frame.Delta) <= 0)
            ForceHide();
    }

    private void UpdateView()
    {
        if (visibleValue == value)
            return;
        if (visibleValue != NoTime && autoHideTime > 0)
        {
            autoHideRoot?.SetActive(true);
            autoHideTimer = autoHideTime;
        }

        visibleValue = Math.Clamp(value, 0, 1);
        barFill?.SetX((visibleValue - 1) * 0.5f);
        barFill?.LocalScale = barFill.LocalScale with { X = visibleValue };
    }
}
