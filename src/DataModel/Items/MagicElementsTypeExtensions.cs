/*
 * Steps through the three elements and picks a number by element. GetMagic uses just the sign of
 * the direction: Fire with 5 gives 4, which wraps to Air, and Air with -1 gives 0, which wraps to
 * Fire.
 */
namespace RuvAzor.Data;

public static class MagicElementsTypeExtensions
{
    /// <summary>The next element in the circle of air, water and fire, forwards or backwards.</summary>
    public static MagicElementsType GetMagic(this MagicElementsType element, int direction) =>
        ((int)element + Math.Sign(direction)) switch
        {
            > (int)MagicElementsType.Fire => MagicElementsType.Air,
            < (int)MagicElementsType.Air => MagicElementsType.Fire,
            var next => (MagicElementsType)next,
        };

    /// <summary>
    /// None gives 0 quietly, while an undefined value also gives 0 but logs an error.
    /// </summary>
    internal static int Choose(this MagicElementsType element, int air, int water, int fire)
    {
        switch (element)
        {
            case MagicElementsType.None:
                return 0;
            case MagicElementsType.Air:
                return air;
            case MagicElementsType.Water:
                return water;
            case MagicElementsType.Fire:
                return fire;
            default:
                DebugEx.DefaultLog.LogError($"Unknown MagicElementsType {element}");
                return 0;
        }
    }
}
