namespace LibCore;

public enum EnumSortMode
{
    Name = 0,
    Id = 1,
}
