/*
 * Answers CheatAsync by throwing NotImplementedException at the call itself.
 */
using RuvAzor.Data;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public Task CheatAsync(string cheat, string args) => throw new NotImplementedException();
}
