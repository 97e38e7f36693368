using LibCore.Serialization;
using RuvAzor.Data;

namespace TestBed;

/// <summary>Asks a lobby as a game does.</summary>
public sealed class LobbyCaller(Func<HttpClient> http)
{
    static LobbyCaller() => FastSerializer.Init(force: false);

    public NetOperationSessionData? Session { get; set; }

    public static HttpClient NewClient(string address) =>
        new() { BaseAddress = new Uri(address), DefaultRequestHeaders = { { "pv", "1-1.0" } } };

    public Task<HttpResponseMessage> PutAsync(NetOperationRequest request) => http().PutAsync("lobby", new ByteArrayContent(
        FastSerializer.SerializeAbstract(new NetOperationRequestMsg { RequestUid = Guid.NewGuid(), Session = Session, Request = request })));

    /// <exception cref="HttpRequestException">There was no answer, or none of the lobby's own.</exception>
    public async Task<NetOperationResultMsg> AskAsync(NetOperationRequest request)
    {
        using var response = await PutAsync(request);
        byte[] body = await response.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync();
        return FastSerializer.DeserializeAbstract<NetOperationResultMsg>(body)!;
    }
}
