namespace SceneEngine;

/// <summary>All running tweens.</summary>
internal sealed class TweenRunner(FrameTime time)
{
    private readonly List<Tween> running = [];

    public void Add(Tween tween) => running.Add(tween);

    public bool IsRunning(object subject)
    {
        foreach (var tween in running)
        {
            if (tween.IsActive && tween.Target == subject)
                return true;
        }

        return false;
    }

    public void Kill(object subject)
    {
        // Ended ones leave the list when it is next gone through.
        for (int i = 0; i < running.Count; i++)
        {
            if (running[i].Target == subject)
                running[i].Kill();
        }
    }

    public void Update()
    {
        for (int i = 0; i < running.Count; i++)
        {
            var tween = running[i];
            if (!tween.IsActive)
                continue;
            try
            {
                tween.Update(time);
            }
            catch (Exception ex)
            {
                Engine.Log.LogError($"a tween of {tween.Target} failed: {ex}");
                tween.Kill();
            }
        }

        running.RemoveAll(x => !x.IsActive);
    }
}
