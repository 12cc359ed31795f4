using System.Diagnostics;
using Microsoft.AspNetCore.SignalR;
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

    private readonly ApplicationLifetime life = new(NullLogger<ApplicationLifetime>.Instance);
    private Lazy<RequestDelegate>? hall;

    public void AddTo(WebApplication application)
    {
        hall = new(Furnish);
        application.Map(RoomRules.Path, context =>
        {
            // Behind the door paths are matched anew.
            context.SetEndpoint(null);
            return hall.Value(context);
        });
    }

    private RequestDelegate Furnish()
    {
        var services = new ServiceCollection()
            .AddSingleton(options).AddSingleton(data).AddSingleton(players).AddSingleton(tries)
            .AddSingleton<PublicNames>().AddSingleton<Duels>().AddSingleton<RoomBook>().AddSingleton<Watch>()
            .AddSingleton<IHostApplicationLifetime>(life).AddSingleton(new DiagnosticListener("rooms")).AddLogging();
        services.AddSignalR(hub =>
        {
            hub.ClientTimeoutInterval = options.RoomSilence;
            hub.KeepAliveInterval = options.RoomSilence / 4;
            hub.MaximumReceiveMessageSize = LongestMessage;
            hub.AddFilter<Watch>();
        });
        var application = new ApplicationBuilder(services.BuildServiceProvider());
        application.UseRouting();
        application.UseEndpoints(static routes => routes.MapHub<RoomHub>("/" + RoomRules.Path));
        life.NotifyStarted();
        return application.Build();
    }

    /// <summary>Closes all connections.</summary>
    public void Dispose() => life.StopApplication();

    private sealed class Watch(RoomBook book, LocalServiceOptions options) : IHubFilter
    {
        public async ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next)
        {
            try
            {
                await ((Pace)call.Context.Items[nameof(Pace)]!).Keep();
                await book.CatchingUp(call.Context.ConnectionId).WaitAsync(call.Context.ConnectionAborted);
                var answer = await next(call);
                // Lines on which nobody has entered take no place from the children who wait.
                if (call.Context.Items.ContainsKey(nameof(Player)))
                    call.Context.GetHttpContext()!.Features.Get<OpenLine>()?.Hear(LineUse.Rooms);
                return answer;
            }
            catch (OperationCanceledException) when (call.Context.ConnectionAborted.IsCancellationRequested)
            {
                return null;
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
