/*
 * Names what a price is paid in; PriceData prints its store identifier only for Real.
 */
namespace RuvAzor.Data;

public enum PriceType
{
    SoftCurrency = 1,
    HardCurrency = 2,
    Real = 3,
    Resource = 4,
}
