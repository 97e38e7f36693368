using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;

namespace RuvAzor.Lobby;

/// <summary>How much one caller may ask. Sessions count for themselves; strangers count with everybody at their address.</summary>
internal sealed class RateLimits(CurrentSettings settings) : IDisposable
{
    private static readonly TimeSpan Short = TimeSpan.FromSeconds(10), Long = TimeSpan.FromHours(1);

    private readonly PartitionedRateLimiter<Guid> sessions = Limit<Guid>(settings.Value.RequestsPerSession, Short);
    private readonly PartitionedRateLimiter<IPAddress> addresses = Limit<IPAddress>(settings.Value.LoginsPerAddress, Short);
    private readonly PartitionedRateLimiter<IPAddress> newPlayers = Limit<IPAddress>(settings.Value.NewPlayersPerAddress, Long);
    private readonly FixedWindowRateLimiter complaints = new(new() { PermitLimit = 1, Window = TimeSpan.FromSeconds(1) });

    public bool AllowSession(Guid session)
    {
        using var lease = sessions.AttemptAcquire(session);
        return lease.IsAcquired;
    }

    /// <summary>Whoever logs in, and whoever names a session that isn't his.</summary>
    public bool AllowStranger(IPAddress? address)
    {
        using var lease = addresses.AttemptAcquire(Network(address ?? IPAddress.None));
        return lease.IsAcquired;
    }

    /// <summary>Whoever joins stays for ever, and needs room on the disk.</summary>
    public bool AllowNewPlayer(IPAddress? address)
    {
        using var lease = newPlayers.AttemptAcquire(Network(address ?? IPAddress.None), permitCount: 0);
        return lease.IsAcquired;
    }

    /// <summary>Only who has joined counts. A game that fails to tries on and on, and would shut out everybody at its address.</summary>
    public void CountNewPlayer(IPAddress? address) => newPlayers.AttemptAcquire(Network(address ?? IPAddress.None)).Dispose();

    /// <summary>What concerns everybody needs no line in the log for each.</summary>
    public bool AllowComplaint()
    {
        using var lease = complaints.AttemptAcquire();
        return lease.IsAcquired;
    }

    public void Dispose()
    {
        complaints.Dispose();
        sessions.Dispose();
        addresses.Dispose();
        newPlayers.Dispose();
    }

    private static PartitionedRateLimiter<T> Limit<T>(int count, TimeSpan window)
        where T : notnull => PartitionedRateLimiter.Create<T, T>(key => RateLimitPartition.GetFixedWindowLimiter(
            key, _ => new FixedWindowRateLimiterOptions { PermitLimit = count, Window = window }));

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
