/*
 * Recycles forks through a stack, so that their ribbon objects are built only when none is free.
 */
namespace OrvikClient.Fx;

/// <summary>The branches of a bolt, used again and again.</summary>
internal sealed class LightningForkPool(lightning_bolt bolt)
{
    private readonly Stack<lightning_fork> freeItems = new(64);

    public int TakenCount { get; private set; }

    public lightning_fork get_obj()
    {
        TakenCount++;
        return freeItems.TryPop(out var free) ? free : new lightning_fork(bolt);
    }

    public void drop_obj(lightning_fork fork)
    {
        TakenCount--;
        // Hide drops the fork's children through this method too, so a whole subtree comes back.
        fork.Hide();
        freeItems.Push(fork);
    }
}
