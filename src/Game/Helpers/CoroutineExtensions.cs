using System.Collections;

namespace OrvikClient.Helpers;

/// <summary>Routines whose end, good or bad, somebody wants to hear of.</summary>
public static class CoroutineExtensions
{
    /// <summary>
    /// Starts a routine. An error ends it and goes to <paramref name="onError"/>, or else to the log; a normal end calls
    /// <paramref name="onComplete"/>; stopping it from outside calls neither.
    /// </summary>
    public static Routine StartThrowingCoroutine(
        this Component behaviour, IEnumerator routine, Action<Exception>? onError = null, Action? onComplete = null) =>
        behaviour.StartRoutine(RunThrowingIterator(routine, onError, onComplete));

    /// <summary>The same steps, with every yielded value passed on as it is.</summary>
    public static IEnumerator RunThrowingIterator(IEnumerator routine, Action<Exception>? error, Action? onComplete)
    {
        while (true)
        {
            object? current;
            try
            {
                if (!routine.MoveNext())
                    break;
                current = routine.Current;
            }
            catch (Exception ex)
            {
                if (error != null)
                    error(ex);
                else
                    DebugEx.DefaultLog.LogError(ex);
                yield break;
            }

            yield return current;
        }

        onComplete?.Invoke();
    }

    /// <summary>For tasks: ends when there is nothing more to wait for.</summary>
    public static async Task ToTask(this IWait wait)
    {
        while (wait.KeepWaiting)
            await Engine.Current.Frame.Next();
    }
}
