/*
 * Checks how the game's web calls cope with a connection that goes quiet and with a service that
 * is restarted under them. A small TCP relay stands between game and service, and each call in the
 * first test goes through it. The relay is told how many connections to leave unanswered, then
 * counts those that arrive, and this count reveals whether the game tried again. The second test
 * does without the relay and talks to the service's own port.
 */
using System.Net;
using System.Net.Sockets;
using Tolvik.Stage;
using WebRequest = Tolvik.Engine.WebRequest;

namespace Tolvik.Service.Tests;

/// <summary>A game, the service that it has joined, and a bad Wi-Fi between them.</summary>
public sealed class SilentLineTests
{
    [Fact]
    public async Task A_line_that_has_worked_is_tried_again_for_a_while_and_a_machine_that_is_off_costs_this_once()
    {
        await using var test = await TestService.Start(options => options with { SharedAs = "127.0.0.1" });
        using var wifi = new Wifi(test.Service.Address.Port);
        var file = test.Service.Joining;
        var root = file.Addresses["service_root"].Replace($":{test.Service.Address.Port}/", $":{wifi.Port}/");
        using var stage = new PlayStage(options: options => options with
        {
            Joined = (file with { Addresses = new Dictionary<string, string> { ["service_root"] = root } }).Service,
        }).Open("Test.Caller");

        // The order matters, as the calls share one stage. With no success before it, a silent
        // line gets one try. After the success of the second call, silence is met with another
        // try, which brings an answer in the third call and none in the fourth. That failure uses
        // the credit up, so the fifth call tries once again.
        Assert.Equal((false, false), Call(silent: int.MaxValue));
        Assert.Equal((true, false), Call(silent: 0));
        Assert.Equal((true, true), Call(silent: 1));
        Assert.Equal((false, true), Call(silent: int.MaxValue));
        Assert.Equal((false, false), Call(silent: int.MaxValue));

        (bool IsAnswered, bool HasTriedAgain) Call(int silent)
        {
            wifi.Break(silent);
            // The relay is reset before the request is made, so that Tries counts this call's
            // connections alone. A Status of 0 stands for no answer.
            var request = WebRequest.Get(root);
            stage.Until(() => request.IsDone, "an answer or none");
            return (request.Status != 0, wifi.Tries > 1);
        }
    }

    [Fact]
    public async Task A_call_waits_for_a_service_that_is_started_anew()
    {
        await using var test = await TestService.Start(options => options with { SharedAs = "127.0.0.1" });
        var (port, joined) = (test.Service.Address.Port, test.Service.Joining.Service);
        using var stage = new PlayStage(options: options => options with { Joined = joined }).Open("Test.Caller");
        var request = WebRequest.Get($"{joined.Address}");
        stage.Until(() => request.IsDone, "an answer");
        await test.Restart(options =>
        {
            // Restart runs this callback after the old service has stopped and before the next one
            // starts, so the request sets out while nobody listens. The port is kept, or the new
            // service would not be found at the joined address.
            stage.Game.Enter();
            request = WebRequest.Get($"{joined.Address}");
            return options with { Port = port };
        });
        stage.Until(() => request.IsDone, "another one");
        Assert.NotEqual(0, request.Status);
    }

    /// <summary>Takes each connection, as the system of a machine does for a program that stands still, and passes on what it may.</summary>
    private sealed class Wifi : IDisposable
    {
        private readonly TcpListener listener = new(IPAddress.Loopback, 0);
        private readonly List<TcpClient> lines = [];
        private readonly int service;
        private int silent;

        public Wifi(int service)
        {
            this.service = service;
            listener.Start();
            _ = Take();
        }

        public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

        /// <summary>Connections since the last break.</summary>
        public int Tries { get; private set; }

        /// <summary>Ends all connections. Of the next ones, so many get no answer.</summary>
        public void Break(int silent)
        {
            // Take holds the same lock while it counts and connects, so a connection belongs
            // wholly to the time before a break or after it.
            lock (lines)
            {
                lines.ForEach(static line => line.Dispose());
                lines.Clear();
                (this.silent, Tries) = (silent, 0);
            }
        }

        public void Dispose()
        {
            // The listener goes first, so that no connection slips in behind the last break. The
            // pending accept then fails and ends Take's loop.
            listener.Dispose();
            Break(0);
        }

        private async Task Take()
        {
            while (true)
            {
                var game = await listener.AcceptTcpClientAsync();
                lock (lines)
                {
                    lines.Add(game);
                    // The count before this connection is compared: with silent at 1, the first (0
                    // < 1) is held open without a word and the second (1 < 1 is false) is passed
                    // on. Held ones stay in the list until the next break closes them.
                    if (Tries++ < silent)
                        continue;
                    var home = new TcpClient("127.0.0.1", service);
                    lines.Add(home);
                    _ = game.GetStream().CopyToAsync(home.GetStream());
                    _ = home.GetStream().CopyToAsync(game.GetStream());
                }
            }
        }
    }
}
