using OrvikClient.Platform;

namespace OrvikClient.UI.Controls;

/// <summary>A switch: one object shows while it is on, another one while it is off. A click turns it over.</summary>
public sealed class UIToggleButton : Component, IPointerTarget
{
    private readonly SceneObject onState;
    private readonly SceneObject offState;
    private readonly AudioClip? soundOn;
    private readonly AudioClip? soundOff;
    private bool isChecked;

    /// <summary>The player has turned it over.</summary>
    public event Action<bool>? OnAfterChecked;

    public bool Checked
    {
        get => isChecked;
        set
        {
            if (!SetPropertyUtility.SetStruct(ref isChecked, value))
                return;
            UpdateView();
        }
    }

    public bool Wants(PointerEventKind kind) => kind == PointerEventKind.Click;

    public void OnPointer(PointerEventKind kind, PointerData data)
    {
        if (GetComponent<Button>() is not { Interactable: false })
            OnToggleClick();
    }

    public void OnToggleClick()
    {
        Checked = !isChecked;
        SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, isChecked ? soundOn : soundOff);
        OnAfterChecked?.Invoke(isChecked);
    }

    protected override void OnCreate() => UpdateView();

    private void UpdateView()
    {
        onState.SetActive(isChecked);
        offState.SetActive(!isChecked);
    }
}
