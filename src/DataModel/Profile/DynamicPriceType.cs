namespace RuvAzor.Data;

public enum DynamicPriceType
{
    Free = 0,
    VideoAdv = 1,
    Currency = 2,
}
