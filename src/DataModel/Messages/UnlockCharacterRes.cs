/*
 * Reports whether an unlock succeeded, with character ids that start as an empty array rather than
 * null.
 */
namespace RuvAzor.Data;

public class UnlockCharacterRes : IServerResponse
{
    public bool IsSuccessful { get; set; }

    public long[] UnlockedCharacters { get; set; } = [];
}
