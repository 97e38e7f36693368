using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;
using Microsoft.Extensions.Options;
using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>How much one caller may ask. Sessions count for themselves; who has none yet counts with everybody at his address.</summary>
internal sealed class RateLimits(IOptions<LobbySettings> settings) : IDisposable
{
    private readonly PartitionedRateLimiter<Guid> sessions = Limit<Guid>(settings.Value.RequestsPerSession);
    private readonly PartitionedRateLimiter<IPAddress> addresses = Limit<IPAddress>(settings.Value.LoginsPerAddress);

    public bool Allow(NetOperationSessionData? session, IPAddress? address)
    {
        using var lease = session != null ? sessions.AttemptAcquire(session.SessionId) : addresses.AttemptAcquire(Network(address ?? IPAddress.None));
        return lease.IsAcquired;
    }

    public void Dispose()
    {
        sessions.Dispose();
        addresses.Dispose();
    }

    private static PartitionedRateLimiter<T> Limit<T>(int count)
        where T : notnull => PartitionedRateLimiter.Create<T, T>(key => RateLimitPartition.GetFixedWindowLimiter(
            key, _ => new FixedWindowRateLimiterOptions { PermitLimit = count, Window = TimeSpan.FromSeconds(10) }));

    // Whoever has one address of the newer kind has all that begin with the same 64 bits.
    private static IPAddress Network(IPAddress address)
    {
        if (address.IsIPv4MappedToIPv6 || address.AddressFamily != AddressFamily.InterNetworkV6)
            return address.MapToIPv4();
        byte[] bytes = address.GetAddressBytes();
        bytes.AsSpan(8).Clear();
        return new IPAddress(bytes);
    }
}
