using ContentTool.GameData;

namespace ContentTool.Checks;

/// <summary>One rule that the content must keep, found by its class. It names every fault at once.</summary>
public interface IContentCheck
{
    IEnumerable<Fault> Find(AuthoredContent content);
}
