using Newtonsoft.Json;
using OrvikClient.App;

namespace OrvikClient.Platform;

/// <summary>What belongs to this game and not to its program: names, addresses, keys.</summary>
public sealed class Product : IAsset
{
    public static Product Settings => Engine.Current.Resources.Load<Product>("product") ?? new Product();

    /// <summary>The page of this build, where the game is rated and newer versions are found; empty when it has none.</summary>
    public static string Page => BuildConfigManager.Config.IsPublicBuild ? Settings.StorePage : Settings.TestStorePage;

    public string Name { get; set; } = "";

    /// <summary>Where players write to; empty when nobody would read it.</summary>
    public string SupportMail { get; set; } = "";

    /// <summary>Of the public build.</summary>
    public string StorePage { get; set; } = "";

    /// <summary>Of the developers' build.</summary>
    public string TestStorePage { get; set; } = "";

    /// <summary>The tile service whose streets players have if they choose no others.</summary>
    public string Streets { get; set; } = "";

    /// <summary>Goes into the identity of every device: another one makes all players new ones.</summary>
    [JsonProperty(Required = Required.Always)]
    public string IdentitySalt { get; set; } = "";

    /// <summary>What the lobby encrypts players' names with, as Base64 (32 and 16 bytes); empty for games that meet no lobby.</summary>
    public string NicknamesKey { get; set; } = "";

    public string NicknamesVector { get; set; } = "";
}
