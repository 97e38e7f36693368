using System.Net;
using System.Security.Cryptography;
using System.Text.Json;
using Microsoft.Extensions.Configuration;
using Microsoft.Extensions.Configuration.CommandLine;
using Microsoft.Extensions.Logging;

namespace RuvAzor.Lobby;

/// <summary>Reads the settings and says what is wrong with them: a slip must not become a silent default.</summary>
internal static class SettingsReader
{
    /// <summary>What the service around the lobby reads itself.</summary>
    private static readonly string[] OfTheService = ["Logging", "Kestrel", "AllowedHosts", "contentRoot", "environment"];

    /// <summary>The service passes over a name without a value, and over a value without a name.</summary>
    /// <exception cref="InvalidDataException">There is one behind the command.</exception>
    public static void CheckArguments(string[] args)
    {
        for (int i = 0; i < args.Length; i++)
        {
            if (args[i].Contains('='))
                continue;
            if (!args[i].StartsWith("--", StringComparison.Ordinal))
                throw new InvalidDataException($"{args[i]} needs the name of a setting before it, as in --Urls http://127.0.0.1:5001");
            if (++i == args.Length || args[i].StartsWith("--", StringComparison.Ordinal))
                throw new InvalidDataException($"{args[i - 1]} needs a value behind it, as in --Maintenance true");
        }
    }

    /// <exception cref="InvalidDataException">One of them makes no sense.</exception>
    public static LobbySettings Read(IConfigurationRoot configuration)
    {
        LobbySettings? settings = null;
        string? slip;
        try
        {
            settings = configuration.Get<LobbySettings>() ?? new();
            slip = FindSlip(settings, configuration);
        }
        catch (InvalidOperationException ex)
        {
            slip = ex.Message;
        }

        return slip == null ? settings! : throw new InvalidDataException($"{slip} (in appsettings.json, the environment or the command)");
    }

    /// <summary>Whoever can't read a file only says which one; the reason and the place in it stand in what went wrong before.</summary>
    public static string Explain(Exception failure) => failure.GetBaseException() switch
    {
        CryptographicException cause => $"The certificate can't be used: {cause.Message}",
        JsonException { LineNumber: { } line } cause => $"{failure.Message} Line {line + 1}: {cause.Message.Split(" LineNumber:")[0]}",
        var cause when failure.Message.Contains(cause.Message, StringComparison.OrdinalIgnoreCase) => failure.Message,
        var cause => $"{failure.Message} {cause.Message}",
    };

    private static string? FindSlip(LobbySettings settings, IConfigurationRoot configuration)
    {
        var members = typeof(LobbySettings).GetProperties();
        var own = configuration.Providers.Where(x => x is FileConfigurationProvider or CommandLineConfigurationProvider)
            .SelectMany(x => x.GetChildKeys([], null));
        if (own.Except([.. members.Select(x => x.Name), .. OfTheService], StringComparer.OrdinalIgnoreCase).FirstOrDefault() is { } unknown)
            return $"There is no setting {unknown}";
        foreach (var member in members)
        {
            if (member.PropertyType == typeof(string[]) && configuration[member.Name] is { Length: > 0 } single)
                return $"""{member.Name} must be a list, ["{single}"], or {member.Name}:0 behind the command""";
            int least = member.Name == nameof(settings.LeastRanked) ? 0 : 1;
            if (member.GetValue(settings) is int number && number < least)
                return $"{member.Name} must be {least} at least, not {number}";
        }

        if (settings.LeastClientVersion != "" && !Version.TryParse(settings.LeastClientVersion, out _))
            return $"LeastClientVersion must be like 1.2, not {settings.LeastClientVersion}";
        if (Array.Find(settings.Proxies, x => !IPAddress.TryParse(x, out _)) is { } proxy)
            return $"Proxies must be addresses like 10.0.0.1, not {proxy}";
        if (Array.Find(settings.Addresses, x => !(Uri.TryCreate(x, UriKind.Absolute, out var url) && url.Scheme is "http" or "https")) is { } address)
            return $"Addresses must be like https://lobby.example.org, not {address}";
        var levels = configuration.GetSection("Logging").AsEnumerable().Where(x => x.Key.Contains(":LogLevel:", StringComparison.OrdinalIgnoreCase));
        return levels.FirstOrDefault(x => !Enum.TryParse<LogLevel>(x.Value, ignoreCase: true, out _)) is { Key: { } level } wrong
            ? $"{level} must be {string.Join(", ", Enum.GetNames<LogLevel>())}, not {wrong.Value}"
            : null;
    }
}
