/*
 * Holds the on/off state of a switch apart from the switch itself, so that a newly created one
 * starts with the state kept here. The state goes to the switch through its Checked property and
 * comes back from a click through DoClick.
 */
using OrvikClient.Helpers;
using OrvikClient.UI.Core;

namespace OrvikClient.UI.Controls;

/// <summary>The place of a switch; its state stays when the switch is exchanged for another one.</summary>
public sealed class UIToggleButtonPlace : ButtonPlace
{
    private bool isChecked;

    [NotCopied]
    private UIToggleButton? toggle;

    /// <summary>The player has turned it over.</summary>
    public event Action? OnCheckedChanged;

    public bool IsChecked
    {
        get => isChecked;
        set
        {
            // Setting it from code raises no OnCheckedChanged, since the switch reports only
            // OnToggleClick.
            isChecked = value;
            toggle?.Checked = value;
        }
    }

    protected override void OnAfterCreated(SceneObject control)
    {
        base.OnAfterCreated(control);
        toggle = control.GetExistingComponent<UIToggleButton>();
        if (toggle == null)
            return;
        toggle.Checked = isChecked;
        toggle.OnAfterChecked += DoClick;
    }

    protected override void OnBeforeDestroy(SceneObject control)
    {
        base.OnBeforeDestroy(control);
        toggle = null;
    }

    protected override void OnAfterEdited()
    {
        base.OnAfterEdited();
        toggle?.Checked = isChecked;
    }

    private void DoClick(bool v)
    {
        // Written to the field, as the switch already has this value.
        isChecked = v;
        OnCheckedChanged?.Invoke();
    }
}
