using System.Collections;
using OrvikClient.Figures;
using OrvikClient.Fx;
using SceneEngine.Models;
using static OrvikClient.Data.CreatureViewParameters;

namespace OrvikClient.Battle;

/// <summary>The moving body of a creature in battle. Its clips say when an ability takes effect.</summary>
public interface IBattleCreatureView
{
    /// <summary>None when the last clip has ended by itself.</summary>
    ClipData? CurrentAnim { get; }

    bool IsAnyAnimationActive { get; }

    /// <summary>The clock that the body moves by.</summary>
    IUpdateController? TimeController { set; }

    /// <summary>Whose routines the clips run in.</summary>
    Component AnimStarter { set; }

    bool PlayClip(string? clip, float speed = 1, bool crossfade = true);

    /// <summary>As a routine: an ability's clip with its two moments. Each comes once; without a clip both come at once.</summary>
    IEnumerator PlayAndWaitAsync(AbilityViewData? animData, Action<CreatureView.AnimEventType> onEvent, float speed = 1, bool crossfade = true);
}
