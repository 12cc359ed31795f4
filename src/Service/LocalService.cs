using System.Net;
using Microsoft.AspNetCore.StaticFiles;
using Microsoft.Extensions.FileProviders;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Service.Calls;
using Tolvik.Service.Classes;
using Tolvik.Service.Data;
using Tolvik.Service.Http;
using Tolvik.Service.Play;
using Tolvik.Service.Rooms;
using Tolvik.Service.Sharing;

namespace Tolvik.Service;

/// <summary>
/// What the game talks to when no other address is set. Runs inside the game's own process or alone, and answers this
/// machine only unless it is shared. Disposing it finishes what is being answered and closes the database.
/// </summary>
public sealed class LocalService : IAsyncDisposable
{
    private const string ContentPath = "/content/", GeolocationPath = "/geolocation/json";

    /// <summary>Until then an end of the service waits. The game, which closes with it, waits for two seconds in all.</summary>
    private static readonly TimeSpan LongestAnswer = TimeSpan.FromSeconds(1);

    private static readonly TimeSpan BetweenLooks = TimeSpan.FromMinutes(1);

    private readonly WebApplication application;
    private readonly DatabaseFile file;
    private readonly RoomDoor rooms;
    private readonly SharedAddress? shared;

    private LocalService(WebApplication application, DatabaseFile file, RoomDoor rooms, Secrets secrets, SharedAddress? shared)
    {
        this.application = application;
        this.file = file;
        this.rooms = rooms;
        this.shared = shared;
        Secrets = secrets;
        var address = new Uri(application.Urls.First());
        Address = shared?.On(address.Port) ?? address;
    }

    public Uri Address { get; }

    /// <summary>Where ordinary calls go. Sign-in and sign-up fall over to the next two.</summary>
    public Uri MainRoot => new(Address, Roots.Main);
    public Uri ProcessingRoot => new(Address, Roots.Processing);
    public Uri BackupRoot => new(Address, Roots.Backup);

    /// <summary>Where content bundles lie.</summary>
    public Uri ContentRoot => new(Address, ContentPath);

    /// <summary>Names a country, so that the game asks nobody outside.</summary>
    public Uri GeolocationAddress => new(Address, GeolocationPath);

    public Secrets Secrets { get; }

    /// <summary>What a game has to be told to find this service.</summary>
    public IReadOnlyDictionary<string, string> GameSettings => GameSettingsFor(Address);

    /// <summary>What the game of another data folder needs to join this service.</summary>
    public JoinFile Joining => new(GameSettings, Secrets.SigningKey, Secrets.JoinKey, shared?.PublicCertificate ?? "");

    /// <summary><see cref="GameSettings"/> of a service that is only about to answer there.</summary>
    public static Dictionary<string, string> GameSettingsFor(Uri address) => new()
    {
        ["service_root"] = new Uri(address, Roots.Main).ToString(),
        ["processing_root"] = new Uri(address, Roots.Processing).ToString(),
        ["backup_root"] = new Uri(address, Roots.Backup).ToString(),
        ["content_address"] = new Uri(address, ContentPath).ToString(),
        ["geolocation_address"] = new Uri(address, GeolocationPath).ToString(),
    };

    public static async Task<LocalService> Start(LocalServiceOptions options)
    {
        OwnerOnly.MakeFolder(options.DataFolder);
        var secrets = options.Secrets ?? Secrets.LoadOrCreate(Path.Combine(options.DataFolder, Secrets.FileName), options.Troubled);
        var file = new DatabaseFile(options);
        // A game waits for this. The database is looked through while the rest is built, and who calls early waits for it.
        var opening = Task.Run(() => file.Open(data =>
        {
            if (options.HasDemoPlayers)
                Seed.Fill(data, new(data, secrets), secrets.DemoPassword, options.Planets);
        }));
        WebApplication? application = null;
        try
        {
            var content = ContentOf(options);
            var shared = options.SharedAs is { } host ? new SharedAddress(host, options, secrets) : null;
            application = Build(options, content, shared, opening);
            var rooms = AddCalls(application, options, file, secrets, content);
            await application.StartAsync();
            await opening;
            shared?.KeepCertificate();
            return new(application, file, rooms, secrets, shared);
        }
        catch
        {
            if (application is not null)
                await application.DisposeAsync();
            await opening.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            await file.DisposeAsync();
            throw;
        }
    }

    private static IFileProvider ContentOf(LocalServiceOptions options) =>
        (options.ContentFolder ?? PackedBundles()) is { } folder && Directory.Exists(folder)
            ? new PhysicalFileProvider(Path.GetFullPath(folder))
            : new NullFileProvider();

    private static string? PackedBundles() => ContentFolder.FindPacked() is { } content ? Path.Join(Path.GetDirectoryName(content), "bundles") : null;

    private static WebApplication Build(LocalServiceOptions options, IFileProvider content, SharedAddress? shared, Task opening)
    {
        // Reads no settings of its own: an address in the environment must not open the service to others.
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            if (shared is null)
                kestrel.Listen(IPAddress.Loopback, options.Port);
            else
                shared.ListenOn(kestrel, options.Port);
            kestrel.Limits.MaxRequestBodySize = Strangers.LargestRequest;
            kestrel.Limits.MaxRequestBufferSize = CallTable.SmallForm;
            // A game closes its own lines after a silent minute. Sooner, a call could be on its way on a line that is being closed.
            kestrel.Limits.KeepAliveTimeout = TimeSpan.FromSeconds(70);
        });
        builder.WebHost.UseSockets(sockets =>
        {
            sockets.MaxReadBufferSize = CallTable.SmallForm;
            if (options.Listener is { } listener)
                sockets.CreateBoundListenSocket = _ => listener;
        });
        builder.Services.AddRoutingCore();
        builder.Services.AddSingleton<IHostLifetime, LivesWithItsOwner>();
        var application = builder.Build();

        application.Use(new Strangers(shared).TurnAway);
        application.Use(async (context, next) =>
        {
            await opening;
            await next(context);
        });
        if (options.Faults is { } faults)
            application.Use((context, next) => Break(context, next, faults));
        application.UseStaticFiles(new StaticFileOptions
        {
            FileProvider = content, RequestPath = "/content", ServeUnknownFileTypes = true, ContentTypeProvider = new FileExtensionContentTypeProvider(),
        });
        application.Use((context, next) =>
        {
            context.Request.Path = Roots.Strip(context.Request.Path);
            return next(context);
        });
        application.UseRouting();
        return application;
    }

    private static RoomDoor AddCalls(WebApplication application, LocalServiceOptions options, DatabaseFile file, Secrets secrets, IFileProvider content)
    {
        var data = file.Data;
        var players = new Players(data, secrets);
        var planets = new Planets(options.Planets);
        var progress = new Progress(data);
        var percentiles = new Percentiles(data, options.Clock);
        var rewards = new Rewards(data, players, planets, options.Clock);
        var tutorials = new Tutorials(data, players);
        var outfits = new Outfits(data, players);
        var tries = new Tries(data, options.Clock, isShared: options.SharedAs is not null);
        var accounts = new Accounts(data, players, tries, options.Clock);
        var deletions = new Deletions(data, file, players);
        var pictures = new ClassPictures(options.DataFolder);
        var classes = new ClassFile(options, planets, pictures);
        // A mistake in the file is told soon after it was saved, not when the first child comes in the morning.
        var looking = options.Clock.CreateTimer(_ => classes.Look(), null, BetweenLooks, BetweenLooks);
        application.Lifetime.ApplicationStopping.Register(looking.Dispose);
        var members = new Members(data, players, classes, tries, options.Clock);
        var playlists = new Playlists(data, members, planets, options.Clock);
        var tests = new PrePostTests(data, members, options.Clock);
        var calls = new CallTable(application, data, players, deletions, options);

        DeviceCalls.AddTo(calls);
        new TelemetryCalls(data, options.Clock).AddTo(calls);
        new AccountCalls(data, accounts, deletions, tries).AddTo(calls);
        new AccountFormCalls(data, accounts, players, tries).AddTo(calls);
        new FamilyCalls(data, accounts, players, tries, options).AddTo(calls);
        new SignUpCalls(data, accounts, players, members, tries, options).AddTo(calls);
        new StudentCalls(data, players, tries, rewards).AddTo(calls);
        new SingleGradeCalls(data, accounts, players, deletions, progress, rewards, outfits, tries).AddTo(calls);
        new GuestCalls(data, players, progress, rewards, tries, options).AddTo(calls);
        new KindergartenCalls(data, tries).AddTo(calls);
        new UserMapCalls(players, planets, progress, percentiles, rewards, outfits, members, playlists, tests).AddTo(calls);
        var duels = new Duels(data, players, new(data));
        new OutfitCalls(players, outfits, duels).AddTo(calls);
        new DuelCalls(duels).AddTo(calls);
        var ship = new SpaceshipCalls(players, new Ships(data, players, tutorials.HasPromised));
        ship.AddTo(calls);
        new HubCalls(players, tutorials, rewards, ship, options).AddTo(calls);
        var results = new ResultBook(data, players, progress, rewards, playlists, tries, secrets.SigningKey);
        new ResultCalls(players, results).AddTo(calls);
        new RaceCalls(new(data, results), options).AddTo(calls);
        members.AddTo(calls);
        playlists.AddTo(calls);
        tests.AddTo(calls);
        var quizzes = new QuizCalls(data, players, classes, members, new(data, players), tries, options.Clock);
        quizzes.AddTo(calls);
        new QuestionCalls(data, planets, progress, percentiles, rewards, quizzes, options).AddTo(calls);
        new BundleCalls(content).AddTo(calls);

        application.Map(ContentPath + ConfigFileJSONResponse.Path, (RequestDelegate)(context =>
            context.Response.WriteAsync(GameJson.Write(options.IsDevelopment ? ConfigFileJSONResponse.OfThisBuild : new()))));
        application.Map(ClassPictures.Route + "{name}", (RequestDelegate)pictures.Serve);
        application.Map(GeolocationPath, (RequestDelegate)(context =>
            context.Response.WriteAsync("""{"status":"success","country":"United States","countryCode":"US"}""")));
        application.MapFallback(context =>
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return CallTable.Send(context, Reply.Explained("unknown call"));
        });
        var rooms = new RoomDoor(data, players, tries, options);
        rooms.AddTo(application);
        return rooms;
    }

    private static async Task Break(HttpContext context, RequestDelegate next, Func<string, Fault?> faults)
    {
        if (faults(context.Request.Path.Value ?? "") is not { } fault)
        {
            await next(context);
            return;
        }
        if (fault.AfterWork)
        {
            var answer = context.Response.Body;
            context.Response.Body = Stream.Null;
            await next(context);
            context.Response.Body = answer;
            context.Response.Headers.Clear();
        }
        await Task.Delay(fault.Delay, context.RequestAborted);
        context.Response.StatusCode = fault.Status;
        await context.Response.WriteAsync(fault.Body);
    }

    public async ValueTask DisposeAsync()
    {
        rooms.Dispose();
        // Without this, it would cut off what is being answered.
        using (var late = new CancellationTokenSource(LongestAnswer))
            await application.StopAsync(late.Token);
        await application.DisposeAsync();
        await file.DisposeAsync();
    }

    /// <summary>Leaves signals and key presses to the program around it.</summary>
    private sealed class LivesWithItsOwner : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
