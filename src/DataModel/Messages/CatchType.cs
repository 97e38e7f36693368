/*
 * Tells how a catch came about; numbers differ from MapCreatureMode (Exorcism is 5 here, 3 there),
 * so convert by name, not by cast.
 */
namespace RuvAzor.Data;

public enum CatchType
{
    Default = 0,
    RescuedCharacter = 1,
    Mission = 2,
    Tutorial = 3,
    PointOfInterestCapture = 4,
    Exorcism = 5,
    Auto = 6,
    PowerMeter = 7,
    ExorcismGlobalEvent = 8,
}
