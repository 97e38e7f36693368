using ContentTool.Building;
using LibCore.Serialization;

namespace ContentTool.GameData;

/// <summary>Writes the static game data, and the remote game data that holds until a lobby sends its own.</summary>
public sealed class GameDataStep : IContentStep
{
    public string Name => AuthoredContent.DataFolder;

    public IReadOnlyList<string> Sources => [AuthoredContent.DataFolder, AuthoredContent.RemoteDataFile, AuthoredContent.LobbyDataFile];

    public void Build(BuildContext context)
    {
        FastSerializer.Init(force: false);
        var content = new AuthoredContent(context.ContentFolder);
        context.Write("_gameData.bytes", FastSerializer.SerializeStatic(content.Data));
        context.Write("_remoteData.bytes", FastSerializer.SerializeStatic(content.RemoteData));
    }
}
