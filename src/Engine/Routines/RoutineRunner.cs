using System.Collections;

namespace SceneEngine;

/// <summary>All running routines.</summary>
internal sealed class RoutineRunner(FrameTime time)
{
    private readonly List<Routine> running = [];

    public Routine Start(Component host, IEnumerator steps)
    {
        var routine = new Routine(host, steps);
        if (!host.IsAlive() || !host.Owner.ActiveInHierarchy)
        {
            Engine.Log.LogWarning($"{host}: a routine cannot run on an inactive object");
            routine.Stop();
            return routine;
        }

        host.Adopt(routine);
        running.Add(routine);
        routine.Resume(time.Count, isDrawn: false);
        return routine;
    }

    public void Resume(bool isDrawn)
    {
        int kept = 0, at = 0;
        for (; at < running.Count; at++)
        {
            var routine = running[at];
            if (routine.IsDone)
                continue;
            running[kept++] = routine;
            routine.Resume(time.Count, isDrawn);
        }

        running.RemoveRange(kept, at - kept);
    }
}
