/*
 * Lists the offer states that a linked condition can ask for; WasCompleted is 0 and so the
 * default.
 */
namespace RuvAzor.Data;

public enum BonusPackOfferStateType
{
    WasCompleted = 0,
    WasPurchased = 1,
}
