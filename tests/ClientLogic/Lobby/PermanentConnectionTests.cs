using System.Net.WebSockets;
using ClientLogicTests.Lobby.Peer;
using LibCore.Serialization;
using OrvikClient.Logic;
using RuvAzor.Data;

namespace ClientLogicTests.Lobby;

public class PermanentConnectionTests
{
    [Fact]
    public void Each_request_gets_its_own_answer() => TestClient.Run(async _ =>
    {
        using var peer = new SocketPeer(async socket =>
        {
            var (first, second) = (await ReadAsync(socket), await ReadAsync(socket));
            await AnswerAsync(socket, Guid.NewGuid(), 0);
            await AnswerAsync(socket, second.RequestUid, 2);
            await AnswerAsync(socket, first.RequestUid, 1);
            await ReadAsync(socket);
        });
        var connection = new PermanentConnection("Test");
        int heard = 0;
        connection.OnMessage += _ => heard++;
        Assert.Equal(NetworkResult.OK, await connection.ConnectAsync(peer.Url, Convert.ToBase64String("Ann:secret"u8)));
        Assert.Equal(NetworkResult.OK, await connection.ConnectAsync(peer.Url, ""));
        Assert.Contains("Authorization: Basic QW5uOnNlY3JldA==", Assert.Single(peer.Heads), StringComparison.OrdinalIgnoreCase);

        var (one, two) = (AskAsync(connection), AskAsync(connection));
        Assert.Equal((1, 2, 3), (await one, await two, heard));
        var closed = new TaskCompletionSource();
        connection.OnClosed += closed.SetResult;
        connection.Transport!.Disconnect();
        await LibCore.Running.MainThread.Current.WaitAside(closed.Task);
        Assert.Equal(NetworkResult.Disconnected, (await Assert.ThrowsAsync<NetworkErrorException>(() => AskAsync(connection))).Code);
    });

    /// <summary>The peer hangs up, closes, talks nonsense, or says nothing for half a minute.</summary>
    [Theory]
    [InlineData("cut", false)]
    [InlineData("close", false)]
    [InlineData("nonsense", true)]
    [InlineData("silence", true)]
    public void A_request_ends_when_no_answer_can_come(string fate, bool isStillConnected) => TestGame.Run(async game =>
    {
        using var client = await TestClient.StartAsync(game);
        var main = LibCore.Running.MainThread.Current;
        using var peer = new SocketPeer(async socket =>
        {
            await ReadAsync(socket);
            if (fate == "close")
                await socket.CloseAsync(WebSocketCloseStatus.NormalClosure, "enough", CancellationToken.None);
            if (fate == "nonsense")
                await socket.SendAsync(new byte[] { 7 }, WebSocketMessageType.Binary, true, CancellationToken.None);
            if (fate == "silence")
                main.Post(_ => game.Clock.Advance(TimeSpan.FromSeconds(31)), null);
            if (fate != "cut")
                await ReadAsync(socket);
        });
        var connection = new PermanentConnection("Test");
        await connection.ConnectAsync(peer.Url, "");
        var failure = await Assert.ThrowsAnyAsync<NetworkException>(() => AskAsync(connection));
        Assert.Equal((fate != "silence", isStillConnected), (failure is SocketErrorException { Code: 0 }, connection.IsConnected));
        if (fate != "silence")
            game.Log.ExpectError("Connection_OnError ");
        if (!isStillConnected)
            game.Log.ExpectError("An error occurred: ");

        // There is a new link for whoever wants one.
        await connection.ConnectAsync(peer.Url, "");
        Assert.Equal((true, isStillConnected ? 1 : 2), (connection.IsConnected, peer.Heads.Count));
        connection.Disconnect();
    });

    [Theory]
    [InlineData(462, NetworkResult.NeedUpdateClient)]
    [InlineData(463, NetworkResult.MaintenanceMode)]
    [InlineData(500, NetworkResult.NetTransportError)]
    public void A_server_may_refuse_the_link(int status, NetworkResult reason) => TestClient.Run(async _ =>
    {
        using var peer = new SocketPeer(static _ => Task.CompletedTask, status);
        var connection = new PermanentConnection("Test");
        for (int i = 1; i <= 2; i++)
        {
            Assert.Equal(reason, (await Assert.ThrowsAsync<NetworkErrorException>(() => connection.ConnectAsync(peer.Url, ""))).Code);
            Assert.Equal(i, peer.Heads.Count);
        }
    });

    private static async Task<int> AskAsync(PermanentConnection connection) =>
        (await connection.SendAsync<ArenaMatchmakingDataRes>(null, new KeepAliveReq(), CancellationToken.None)).NextVariantIndex;

    private static async Task<NetOperationRequestMsg> ReadAsync(WebSocket socket)
    {
        byte[] message = new byte[4096];
        var read = await socket.ReceiveAsync(message, CancellationToken.None);
        return read.Count == 0 ? new() : FastSerializer.DeserializeAbstract<NetOperationRequestMsg>(message[..read.Count])!;
    }

    private static Task AnswerAsync(WebSocket socket, Guid request, short value)
    {
        var answer = new NetOperationResultMsg { RequestUid = request, Success = true, Result = [new ArenaMatchmakingDataRes { NextVariantIndex = value }] };
        return socket.SendAsync(FastSerializer.SerializeAbstract(answer), WebSocketMessageType.Binary, true, CancellationToken.None);
    }
}
