/*
 * Numbers creature modes from 1, which is why MapGroupData sets Default explicitly.
 */
namespace RuvAzor.Data;

public enum MapCreatureMode
{
    Default = 1,
    RescuedCharacter = 2,
    Exorcism = 3,
    PowerMeter = 4,
    ExorcismGlobalEvent = 5,
}
