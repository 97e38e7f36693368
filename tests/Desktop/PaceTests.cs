using Desktop.Drawing;

namespace DesktopTests;

public class PaceTests
{
    [Fact]
    public void Only_a_computer_that_cannot_keep_up_draws_coarser()
    {
        var pace = new Pace();
        for (int i = 0; i < 400; i++)
            pace.Note(i % 3 == 0 ? 0.5 : 0.01);
        Assert.Equal(1, pace.Scale);

        for (int i = 0; i < 400; i++)
            pace.Note(0.04);
        Assert.Equal(0.5f, pace.Scale);
    }
}
