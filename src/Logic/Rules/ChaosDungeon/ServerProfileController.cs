using RuvAzor.Data;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public Task<bool> TryUpdateChaosDungeonArenaMode() => throw new NotImplementedException();
}
