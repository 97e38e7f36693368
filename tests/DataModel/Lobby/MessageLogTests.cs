using RuvAzor.Data;

namespace DataModelTests.Lobby;

public class MessageLogTests
{
    [Fact]
    public void No_id_that_opens_a_session_or_an_account_is_shown()
    {
        var session = new NetOperationSessionData { SessionId = new Guid("3e40f6e6-e954-414c-bfff-00469f968d06"), PlayerId = 12 };
        NetMessage[] messages =
        [
            new NetOperationRequestMsg { Session = session, Request = new NewConnectionReq { DeviceId = "my-device" } },
            new NetOperationRequestMsg { Session = session, Request = new CreateProfileReq { DeviceId = "my-device" } },
            new NetOperationResultMsg { Success = true, Result = [new NewConnectionRes { Session = session }] },
        ];
        foreach (string text in messages.SelectMany(x => new[] { x.DumpToString(true), x.DumpToString(false) }))
        {
            Assert.Contains("***", text, StringComparison.Ordinal);
            Assert.DoesNotContain("3e40f6e6", text, StringComparison.OrdinalIgnoreCase);
            Assert.DoesNotContain("my-device", text, StringComparison.Ordinal);
        }
    }

    [Fact]
    public void A_request_stands_under_its_envelope()
    {
        var request = new NetOperationRequestMsg { Request = new DuelistsDebugDataReq { PlayersGroupIndex = 3 } };
        Assert.Equal(
            "<- SEND Request {DuelistsDebugDataReq} "
            + "{\"RequestUid\":\"00000000-0000-0000-0000-000000000000\",\"Session\":null,\"Request\":{\"PlayersGroupIndex\":3}} "
            + "[DuelistsDebugDataReq  {\"PlayersGroupIndex\":3} ]",
            request.DumpToString(false));
        Assert.EndsWith(" \n[\n  DuelistsDebugDataReq  {\"PlayersGroupIndex\":3} \n]", request.DumpToString(true), StringComparison.Ordinal);
    }

    [Fact]
    public void An_answer_says_how_it_went()
    {
        var answer = new NetOperationResultMsg { RequestName = "A" };
        Assert.StartsWith("-> RES Result {A}: FAILED [?] ", answer.DumpToString(true), StringComparison.Ordinal);
        answer.ErrorReport = new ConnectionFailedError { Message = "closed" };
        Assert.StartsWith("-> RES Result {A}: FAILED [closed] ", answer.DumpToString(true), StringComparison.Ordinal);
        answer.Success = true;
        Assert.StartsWith("-> RES Result {A}: OK [] ", answer.DumpToString(true), StringComparison.Ordinal);
        Assert.True(answer.NeedLog);
        answer.Result = [new TimeSyncRes()];
        Assert.False(answer.NeedLog);
        answer.Result = [new TimeSyncRes(), new DuelistDataRes()];
        Assert.StartsWith("-> RES Result {A}: OK [TimeSyncRes, DuelistDataRes] ", answer.DumpToString(true), StringComparison.Ordinal);
        Assert.True(answer.NeedLog);
    }
}
