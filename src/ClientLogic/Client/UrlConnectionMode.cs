namespace OrvikClient.Logic;

public enum UrlConnectionMode
{
    /// <summary>The addresses lead to documents that name the servers.</summary>
    DownloadUrl = 0,

    /// <summary>The addresses are the servers'.</summary>
    LocalUrl = 1,
}
