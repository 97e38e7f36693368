namespace RuvAzor.Data;

/// <summary>What is missing stays as it is.</summary>
public class SetNicknameAndGenderReq : IServerResponse
{
    public string? NewNickname { get; set; }

    public long? CharacterDataRef { get; set; }
}
