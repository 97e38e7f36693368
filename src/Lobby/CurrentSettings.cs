using Microsoft.Extensions.Configuration;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Primitives;

namespace RuvAzor.Lobby;

/// <summary>The settings as they are now. A slip in them goes into the log and changes nothing else.</summary>
internal sealed class CurrentSettings : IDisposable
{
    private readonly IConfigurationRoot configuration;
    private readonly ILogger log;
    private readonly IDisposable changes;

    public CurrentSettings(IConfigurationRoot configuration, ILogger<CurrentSettings> log)
    {
        (this.configuration, this.log) = (configuration, log);
        Value = SettingsReader.Read(configuration);
        foreach (var file in configuration.Providers.OfType<FileConfigurationProvider>())
            file.Source.OnLoadException = x => Complain(x.Exception);
        changes = ChangeToken.OnChange(configuration.GetReloadToken, Renew);
    }

    public LobbySettings Value { get; private set; }

    public void Dispose() => changes.Dispose();

    private void Renew()
    {
        try
        {
            Value = SettingsReader.Read(configuration);
            log.LogInformation("The settings have changed");
        }
        catch (InvalidDataException ex)
        {
            Complain(ex);
        }
    }

    private void Complain(Exception slip) => log.LogError("The settings stay as they were: {Reason}", SettingsReader.Explain(slip));
}
