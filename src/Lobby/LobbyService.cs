using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.Extensions.Configuration;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using LibCore.Serialization;

namespace RuvAzor.Lobby;

/// <summary>A running lobby.</summary>
public sealed class LobbyService : IAsyncDisposable
{
    private const int LargestRequest = 256 * 1024;

    private readonly WebApplication app;

    private LobbyService(WebApplication app) => this.app = app;

    /// <summary>Where games reach it.</summary>
    public string Address => app.Urls.First();

    /// <summary>
    /// Its settings lie beside the program, unless <paramref name="args"/> say where. The folder that it is started from is no place for them: a service's is
    /// the root of the disk, and everything below would be watched for changes.
    /// </summary>
    public static WebApplicationBuilder CreateBuilder(string[] args) =>
        WebApplication.CreateSlimBuilder(["--contentRoot", AppContext.BaseDirectory, .. args]);

    /// <summary>Starts a lobby; <paramref name="args"/> are settings like <c>--DataFolder DIR</c>. It lives by the given clock.</summary>
    /// <exception cref="ArgumentException">With these settings, secrets would travel in the open.</exception>
    public static async Task<LobbyService> StartAsync(string[] args, TimeProvider time, ILoggerProvider? log = null)
    {
        FastSerializer.Init(force: false);
        var builder = CreateBuilder(args);
        var settings = SettingsReader.Read(builder.Configuration);
        CheckSecrecy(settings, builder.Configuration);
        if (log != null)
            builder.Logging.ClearProviders().AddProvider(log);

        // Whoever starts it hears of a failure to do so from the exception.
        bool isOpen = false;
        builder.Logging.AddFilter("Microsoft.Extensions.Hosting", level => isOpen && level >= LogLevel.Warning);
        builder.WebHost.UseKestrelHttpsConfiguration().UseUrls(settings.Urls).ConfigureKestrel(x =>
        {
            x.AddServerHeader = false;
            x.Limits.MaxRequestBodySize = LargestRequest;
        });
        AddServices(builder.Services, builder.Configuration, [.. settings.Proxies.Select(IPAddress.Parse)], await Database.OpenAsync(settings), time);

        // All that answers is made now: what is wrong with the settings or the game data shows at once.
        var app = builder.Build();
        var (exchange, current) = (app.Services.GetRequiredService<Exchange>(), app.Services.GetRequiredService<CurrentSettings>());
        if (settings.Proxies.Length > 0)
            app.UseForwardedHeaders();
        app.MapPut("/lobby", exchange.AnswerAsync);
        app.MapGet("/servers/{version}", () => Results.Json(new { serverAddress = current.Value.Addresses }));
        app.MapGet("/health", () => CheckHealthAsync(app.Services.GetRequiredService<Database>()));
        try
        {
            await app.StartAsync();
        }
        catch (SocketException ex)
        {
            throw new IOException($"The lobby can't be opened at {settings.Urls}: {ex.Message}", ex);
        }

        isOpen = true;
        app.Services.GetRequiredService<ILogger<LobbyService>>().LogInformation("The lobby is open at {Addresses}", string.Join(" and ", app.Urls));
        return new LobbyService(app);
    }

    /// <summary>Keeps the process alive until the system asks for its end.</summary>
    public Task RunAsync()
    {
        DebugEx.InitProcess(new ProcessLog(app.Services.GetRequiredService<ILogger<ProcessLog>>()));
        return app.WaitForShutdownAsync();
    }

    public async ValueTask DisposeAsync()
    {
        await app.StopAsync();
        await app.DisposeAsync();
    }

    private static void AddServices(
        IServiceCollection services, IConfigurationRoot configuration, IPAddress[] proxies, Database database, TimeProvider time)
    {
        services.Configure<ForwardedHeadersOptions>(x =>
        {
            x.ForwardedHeaders = ForwardedHeaders.XForwardedFor | ForwardedHeaders.XForwardedProto;
            x.KnownProxies.Clear();
            x.KnownIPNetworks.Clear();
            foreach (var proxy in proxies)
                x.KnownProxies.Add(proxy);
        });
        services.AddSingleton(configuration).AddSingleton<CurrentSettings>().AddSingleton(time)
            .AddSingleton(_ => database).AddSingleton<Writer>().AddHostedService(x => x.GetRequiredService<Writer>())
            .AddSingleton<GameData>().AddSingleton<PlayerTable>().AddSingleton<ScoreTable>()
            .AddSingleton<Sessions>().AddSingleton<Logins>().AddSingleton<Uploads>().AddSingleton<Leaderboards>()
            .AddSingleton<Pools>().AddSingleton<Opponents>().AddSingleton<Reports>().AddSingleton<CommonEvent>()
            .AddSingleton<RateLimits>().AddSingleton<Exchange>();
    }

    /// <summary>The ids that open doors may leave the own machine only in a line that nobody else reads.</summary>
    private static void CheckSecrecy(LobbySettings settings, IConfiguration configuration)
    {
        var urls = settings.Urls.Split(';').Concat(configuration.GetSection("Kestrel:Endpoints").GetChildren().Select(x => x["Url"] ?? ""));
        foreach (string url in urls.Where(x => x != "" && settings.Proxies.Length == 0))
        {
            var address = BindingAddress.Parse(url);
            bool isOwnMachine = address.Host == "localhost" || (IPAddress.TryParse(address.Host, out var ip) && IPAddress.IsLoopback(ip));
            if (address.Scheme != "https" && !isOwnMachine)
            {
                throw new ArgumentException(
                    $"{url} can be reached from other machines: use https and a certificate (Kestrel:Certificates:Default), "
                    + "or name the proxy that does (Proxies)");
            }
        }
    }

    private static async Task<IResult> CheckHealthAsync(Database database)
    {
        try
        {
            await using var link = await database.ConnectAsync();
            await link.RunAsync($"select 1");
            return Results.Ok();
        }
        catch (System.Data.Common.DbException)
        {
            return Results.StatusCode(StatusCodes.Status503ServiceUnavailable);
        }
    }
}
