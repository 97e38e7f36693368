namespace RuvAzor.Data;

/// <summary>The steps of a price that rises with each purchase.</summary>
public enum DynamicPriceType
{
    Free = 0,
    VideoAdv = 1,
    Currency = 2,
}
