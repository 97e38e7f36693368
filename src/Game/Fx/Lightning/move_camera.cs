using OrvikClient.App;

namespace OrvikClient.Fx;

/// <summary>
/// A walk through a scene that shows bolts: the arrow keys walk and turn, control, space or the mouse let the bolts below it strike, Escape and Q end it.
/// </summary>
public sealed class move_camera : Component
{
    /// <summary>Units a second.</summary>
    private readonly float speed = 3;

    /// <summary>Degrees a frame.</summary>
    private readonly float rotateSpeed = 3;

    private IReadOnlyList<lightning_bolt> lightning_bolts = [];

    protected override void OnStart() => lightning_bolts = Owner.GetComponentsInChildren<lightning_bolt>(includeInactive: true);

    protected override void OnUpdate()
    {
        var input = Engine.Input;
        bool isStriking = input.IsHeld(Key.LeftControl) || input.IsHeld(Key.Space) || input.IsButtonHeld(0);
        foreach (var bolt in lightning_bolts)
            bolt.Owner.SetActive(isStriking);
        if (input.IsHeld(Key.Escape) || input.IsHeld(Key.Q))
            GameManager.Quit();
        Node.LocalRotation *= Rotation.FromEuler(0, Axis(Key.Left, Key.Right) * rotateSpeed, 0);
        Node.Position += Node.Forward * (Axis(Key.Down, Key.Up) * speed * Frame.Delta);

        float Axis(Key less, Key more) => (input.IsHeld(more) ? 1 : 0) - (input.IsHeld(less) ? 1 : 0);
    }
}
