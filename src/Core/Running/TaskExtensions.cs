using System.Collections;

namespace LibCore;

/// <summary>Lets a routine that runs step by step, one step a frame, wait for a task.</summary>
public static class TaskExtensions
{
    public static IEnumerator AsIEnumerator(this Task task)
    {
        while (!task.IsCompleted)
            yield return null;
        if (task.IsFaulted)
            throw FailureOf(task);
    }

    /// <summary>The last step's item is the task's result.</summary>
    public static IEnumerator<T?> AsIEnumerator<T>(this Task<T> task)
    {
        while (!task.IsCompleted)
            yield return default;
        if (task.IsFaulted)
            throw FailureOf(task);
        yield return task.GetAwaiter().GetResult();
    }

    private static Exception FailureOf(Task task) =>
        task.Exception ?? (Exception)new InvalidOperationException("Task faulted");
}
