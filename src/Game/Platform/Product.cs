namespace OrvikClient.Platform;

/// <summary>What belongs to this game and not to its program: names, addresses, keys.</summary>
public sealed class Product : IAsset
{
    public static Product Settings => Engine.Current.Resources.Load<Product>("product") ?? new Product();

    public string Name { get; set; } = "";

    public string SupportMail { get; set; } = "";

    /// <summary>Goes into the identity of every device: another one makes all players new ones.</summary>
    public string IdentitySalt { get; set; } = "";

    /// <summary>What the lobby encrypts players' names with, as Base64 (32 and 16 bytes); empty for games that meet no lobby.</summary>
    public string NicknamesKey { get; set; } = "";

    public string NicknamesVector { get; set; } = "";
}
