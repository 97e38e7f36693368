namespace RuvAzor.Data;

public enum PlayerAccountType
{
    User = 1,
    InternalTester = 2,
    ExternalTester = 3,
}
