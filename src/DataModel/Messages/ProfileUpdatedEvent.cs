namespace RuvAzor.Data;

public class ProfileUpdatedEvent : IServerResponse
{
    /// <summary>The changed parts. They are the rules' own objects: copy what you keep.</summary>
    public ProfileFullInfo Profile { get; set; } = new();
}
