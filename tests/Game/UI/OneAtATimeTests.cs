using OrvikClient.UI.Core;

namespace GameTests.UI;

public class OneAtATimeTests
{
    [Fact]
    public void Two_presses_ask_the_rules_once_and_after_a_failure_the_next_one_works() => TestGame.Run(async () =>
    {
        var exchange = new OneAtATime();
        var answers = new List<TaskCompletionSource<bool>>();
        bool isEnabled = true;

        var first = Press();
        await Press();
        Assert.Equal((1, true, false), (answers.Count, exchange.IsBusy, isEnabled));
        answers[0].SetException(new IOException("the rules fail"));
        await Assert.ThrowsAsync<IOException>(() => first);
        Assert.Equal((false, true), (exchange.IsBusy, isEnabled));

        // What was done is seen with the changed profile; until then the button rests.
        var second = Press();
        answers[1].SetResult(true);
        await second;
        Assert.Equal((false, false), (exchange.IsBusy, isEnabled));

        Task Press() => exchange.RunAsync(x => isEnabled = x, () =>
        {
            answers.Add(new());
            return answers[^1].Task;
        });
    });
}
