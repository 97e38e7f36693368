namespace RuvAzor.Data;

public enum LongBonusState
{
    None = 1,
    Visible = 2,
    Cooldown = 3,
    ActivatedBonus = 4,
    at = 1,
}
