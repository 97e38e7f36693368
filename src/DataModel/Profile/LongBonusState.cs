namespace RuvAzor.Data;

public enum LongBonusState
{
    None = 1,

    /// <summary>Offered to the player.</summary>
    Visible = 2,

    Cooldown = 3,
    ActivatedBonus = 4,
}
