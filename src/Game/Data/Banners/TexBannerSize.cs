namespace OrvikClient.Data;

public enum TexBannerSize
{
    Small = 0,
    Big = 1,
}
