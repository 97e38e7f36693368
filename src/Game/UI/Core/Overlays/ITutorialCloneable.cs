namespace OrvikClient.UI.Core;

/// <summary>A control whose copy needs more than its looks to act as the original, when the tutorial has it pressed.</summary>
public interface ITutorialCloneable
{
    void AfterObjectCloned(Component source);
}
