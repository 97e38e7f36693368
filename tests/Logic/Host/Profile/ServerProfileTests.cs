using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Host;

public class ServerProfileTests
{
    [Fact]
    public void A_new_player_has_another_id_and_only_the_chosen_parts_are_announced() => TestServer.Run(server =>
    {
        long first = ServerProfile.S.Id;
        ServerProfile.S.CreateProfile(server.Controller);

        Assert.NotEqual(0, first);
        Assert.NotEqual(first, ServerProfile.S.Id);
        var parts = ServerProfile.S.ExportClientProfile(ProfileUpdateFlags.Items | ProfileUpdateFlags.Arena);
        Assert.Equal(ProfileUpdateFlags.Items | ProfileUpdateFlags.Arena, parts.Changes);
        Assert.Same(ServerProfile.S.Items, parts.Items);
    });
}
