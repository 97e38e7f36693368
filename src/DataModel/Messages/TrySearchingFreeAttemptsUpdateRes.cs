/*
 * Reports the number of free searching attempts together with the UTC time of the next ones.
 */
namespace RuvAzor.Data;

public class TrySearchingFreeAttemptsUpdateRes : IServerResponse
{
    public int FreeSearchingAttempts { get; set; }

    public long NextSearchingAttemptsTimeUTC { get; set; }
}
