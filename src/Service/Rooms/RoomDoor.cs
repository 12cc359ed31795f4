using System.Diagnostics;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.SignalR;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Hosting.Internal;
using Microsoft.Extensions.Logging.Abstractions;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Service.Data;
using Tolvik.Service.Http;

namespace Tolvik.Service.Rooms;

/// <summary>Where games come in to the rooms. Nothing behind it is loaded before the first one does.</summary>
sealed class RoomDoor(Database data, Players players, Tries tries, LocalServiceOptions options) : IDisposable
{
    /// <summary>In bytes. Games send a few hundred.</summary>
    private const int LongestMessage = 8000;

    /// <summary>
    /// The connections of each machine. Up to some megabytes of news may wait for one, but a whole class
    /// may share an address.
    /// </summary>
    private readonly Places lines = new(100);

    private readonly ApplicationLifetime life = new(NullLogger<ApplicationLifetime>.Instance);
    private Lazy<RequestDelegate>? hall;

    public void AddTo(WebApplication application)
    {
        hall = new(Furnish);
        application.Map(RoomRules.Path, async context =>
        {
            // Behind the door paths are matched anew.
            context.SetEndpoint(null);
            if (!await lines.TryTake(Call.MachineOf(context), () => hall.Value(context)))
                context.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
        });
    }

    private RequestDelegate Furnish()
    {
        var services = new ServiceCollection()
            .AddSingleton(data).AddSingleton(players).AddSingleton(tries).AddSingleton<PublicNames>().AddSingleton<Duels>().AddSingleton<RoomBook>()
            .AddSingleton<IHostApplicationLifetime>(life).AddSingleton(new DiagnosticListener("rooms")).AddLogging();
        services.AddSignalR(hub =>
        {
            hub.ClientTimeoutInterval = options.RoomSilence;
            hub.KeepAliveInterval = options.RoomSilence / 4;
            hub.MaximumReceiveMessageSize = LongestMessage;
            hub.AddFilter(new Watch(options));
        });
        var application = new ApplicationBuilder(services.BuildServiceProvider());
        application.UseRouting();
        application.UseEndpoints(static routes => routes.MapHub<RoomHub>("/" + RoomRules.Path));
        life.NotifyStarted();
        return application.Build();
    }

    /// <summary>Closes all connections.</summary>
    public void Dispose() => life.StopApplication();

    private sealed class Watch(LocalServiceOptions options) : IHubFilter
    {
        public async ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next)
        {
            try
            {
                return await next(call);
            }
            catch (Exception exception) when (exception is not HubException)
            {
                options.Log($"{RoomRules.Path}, {call.HubMethodName}: {exception}");
                if (Database.IsDiskTrouble(exception))
                    options.Troubled(StorageTrouble.CannotSave);
                throw;
            }
        }
    }
}
