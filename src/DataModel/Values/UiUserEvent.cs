using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>
/// The name of an event of the user interface: a rating request, a news window, a banner, a hint. The names are open;
/// the instances are those that the game itself refers to.
/// </summary>
[JsonConverter(typeof(NameJsonConverter<UiUserEvent>))]
public readonly struct UiUserEvent(string? name) : INameValue<UiUserEvent>
{
    public static readonly UiUserEvent Empty = new("");
    public static readonly UiUserEvent RateGame = new(nameof(RateGame));
    public static readonly UiUserEvent News = new(nameof(News));
    public static readonly UiUserEvent SelectCharacter = new(nameof(SelectCharacter));
    public static readonly UiUserEvent SlideToLookAroundHint = new(nameof(SlideToLookAroundHint));
    public static readonly UiUserEvent InventoryButtonHint = new(nameof(InventoryButtonHint));
    public static readonly UiUserEvent ForChangingCharacterHintEvent = new(nameof(ForChangingCharacterHintEvent));
    public static readonly UiUserEvent AmuletBonusWindow = new(nameof(AmuletBonusWindow));
    public static readonly UiUserEvent BonusPack = new(nameof(BonusPack));
    public static readonly UiUserEvent UpdatingGameReward = new(nameof(UpdatingGameReward));
    public static readonly UiUserEvent UpdateNotice = new(nameof(UpdateNotice));
    public static readonly UiUserEvent VIPOffer = new(nameof(VIPOffer));
    public static readonly UiUserEvent BannerCollection = new(nameof(BannerCollection));
    public static readonly UiUserEvent BannerArena = new(nameof(BannerArena));
    public static readonly UiUserEvent BannerCampaign = new(nameof(BannerCampaign));
    public static readonly UiUserEvent CampaignStart = new(nameof(CampaignStart));
    public static readonly UiUserEvent BannerDuskWorld = new(nameof(BannerDuskWorld));
    public static readonly UiUserEvent BannerExorcism = new(nameof(BannerExorcism));
    public static readonly UiUserEvent BannerIncubator = new(nameof(BannerIncubator));

    public readonly string? name = name;

    public bool IsEmpty => string.IsNullOrEmpty(name);

    string? INameValue<UiUserEvent>.Name => name;

    public static bool operator ==(UiUserEvent a, UiUserEvent b) => a.Equals(b);

    public static bool operator !=(UiUserEvent a, UiUserEvent b) => !a.Equals(b);

    static UiUserEvent INameValue<UiUserEvent>.FromName(string name) => new(name);

    public bool Equals(UiUserEvent other) => name == other.name;

    public override bool Equals(object? obj) => obj is UiUserEvent other && Equals(other);

    public override int GetHashCode() => name?.GetHashCode() ?? 0;

    public int CompareTo(UiUserEvent other) => string.Compare(name, other.name, StringComparison.CurrentCulture);

    public override string? ToString() => name;
}
