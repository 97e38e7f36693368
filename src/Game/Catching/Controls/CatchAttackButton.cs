using OrvikClient.UI.Controls;

namespace OrvikClient.Catching;

/// <summary>Wards off an attack; its ring tells how much time there is.</summary>
public sealed class CatchAttackButton : Component
{
    private readonly RadialProgressBar barTimer;
    private float timeSec;
    private float timer = -1;

    public void Play(float timeSec)
    {
        this.timeSec = timer = timeSec;
        barTimer.SetValue(1, animated: false);
    }

    protected override void OnUpdate()
    {
        if (timer <= 0)
            return;
        timer -= Frame.Delta;
        barTimer.SetValue(timer / timeSec, animated: false);
    }
}
