namespace LibCore;

public static class ThreadingExtensions
{
    /// <summary>Releases the semaphore, unless it is full already.</summary>
    public static void TryRelease(this SemaphoreSlim semaphore)
    {
        try
        {
            semaphore.Release();
        }
        catch (SemaphoreFullException)
        {
            // Whoever would have waited need not.
        }
    }
}
