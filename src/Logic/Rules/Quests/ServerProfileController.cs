using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public Task<CompleteQuestRes> CompleteQuestAsync(long dataId) => throw new NotImplementedException();
}
