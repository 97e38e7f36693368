/*
 * Joins a slider to a text with its value. The wanted value is kept apart from the slider's own,
 * because a disabled slider is pushed to its minimum and must find its value again when enabled.
 * Code comes in through Value and Interactable, the player through the slider's Changed event,
 * which ends in OnValueChanged.
 */
using OrvikClient.Platform;

namespace OrvikClient.UI.Controls;

/// <summary>A slider of the settings with its value written beside it. Out of use it is grey, at its beginning and without a value.</summary>
public sealed class SliderWithText : Component
{
    private readonly Slider slider;
    private readonly Text lbCounter;
    private readonly Color enabledColor = Color.White;
    private readonly Color disabledColor = new(0.5f, 0.5f, 0.5f);
    private float value;

    /// <summary>It has another value, set by the player or by code.</summary>
    public event Action? OnChangeSliderValue;

    public float Value
    {
        get => value;
        set
        {
            if (this.value == value)
                return;
            // Kept even while the slider is disabled; it then shows only after enabling.
            this.value = value;
            UpdateValueView();
        }
    }

    public bool Interactable
    {
        get => slider.Interactable;
        set
        {
            if (slider.Interactable == value)
                return;
            slider.Interactable = value;
            UpdateInteractableView();
            // Has to follow the change of state, which decides between the kept value and the
            // minimum.
            UpdateValueView();
        }
    }

    public void OnValueChanged()
    {
        // Without this, the move to the minimum on disabling could overwrite the kept value.
        if (!Interactable)
            return;
        value = slider.Value;
        ShowCounter();
        OnChangeSliderValue?.Invoke();
    }

    protected override void OnCreate()
    {
        value = MathF.Max(value, slider.Minimum);
        UpdateInteractableView();
        UpdateValueView();
        // Subscribed last, so that setting up the slider above isn't taken for a change.
        slider.Changed += _ => OnValueChanged();
    }

    private void UpdateValueView()
    {
        slider.Value = Interactable ? value : slider.Minimum;
        lbCounter.Owner.SetActive(Interactable);
        ShowCounter();
    }

    /// <summary>
    /// Reads the slider, not the kept value, so the text agrees with the handle: "7" for whole
    /// numbers, else "7.0".
    /// </summary>
    private void ShowCounter() => lbCounter.Value = FormatUtils.FormatNumber(slider.Value, slider.WholeNumbers ? "0" : "0.0");

    private void UpdateInteractableView()
    {
        slider.Gray = Interactable ? 0 : 1;
        lbCounter.Color = Interactable ? enabledColor : disabledColor;
    }
}
