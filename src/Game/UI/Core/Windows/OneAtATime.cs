namespace OrvikClient.UI.Core;

/// <summary>
/// What a press begins: another press does nothing until it is done, however it ends.
/// A component keeps it in a <see cref="NotCopiedAttribute"/> field.
/// </summary>
public sealed class OneAtATime
{
    public bool IsBusy { get; private set; }

    /// <summary>Does nothing while other work is under way.</summary>
    public async Task RunAsync(Func<Task> work)
    {
        if (IsBusy)
            return;
        IsBusy = true;
        try
        {
            await work();
        }
        finally
        {
            IsBusy = false;
        }
    }

    /// <param name="enable">Switches the button: it is off meanwhile, and after a success until its window shows what has changed.</param>
    /// <param name="work">Tells whether it was a success.</param>
    public Task RunAsync(Action<bool> enable, Func<Task<bool>> work) => RunAsync(async () =>
    {
        enable(false);
        bool isDone = false;
        try
        {
            isDone = await work();
        }
        finally
        {
            if (!isDone)
                enable(true);
        }
    });
}
