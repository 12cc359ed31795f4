using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Threading.Channels;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR.Client;
using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Service.Tests.Rooms;

/// <summary>Talks to the rooms as any program could, allowed or not.</summary>
sealed class RoomCaller : IAsyncDisposable
{
    private readonly Channel<RoomNews> news = Channel.CreateUnbounded<RoomNews>();
    private readonly HubConnection connection;

    private RoomCaller(TestService test)
    {
        connection = new HubConnectionBuilder()
            .WithUrl(new Uri(test.Service.MainRoot, RoomRules.Path), http =>
            {
                (http.Transports, http.SkipNegotiation) = (HttpTransportType.WebSockets, true);
                http.Headers.Add(JoinedService.KeyHeader, TestService.Secrets.JoinKey);
                http.WebSocketConfiguration = static socket => socket.RemoteCertificateValidationCallback = static (_, _, _, _) => true;
            }).Build();
        // As a game whose frames stand still.
        connection.KeepAliveInterval = connection.ServerTimeout = TimeSpan.FromDays(1);
        connection.On<RoomNews[]>(RoomRules.Hear, all =>
        {
            foreach (var one in all)
                news.Writer.TryWrite(one);
        });
    }

    public RoomPlayer Me { get; private set; } = null!;

    public static async Task<RoomCaller> Enter(TestService test, string gameCode, string version = "1")
    {
        var caller = new RoomCaller(test);
        await caller.connection.StartAsync();
        caller.Me = await caller.connection.InvokeAsync<RoomPlayer>("Enter", version, gameCode, "");
        return caller;
    }

    /// <summary>A line on which something was said to the rooms, though nobody has entered.</summary>
    public static async Task<ClientWebSocket> Knock(TestService test)
    {
        var line = new ClientWebSocket { Options = { RemoteCertificateValidationCallback = static (_, _, _, _) => true } };
        line.Options.SetRequestHeader(JoinedService.KeyHeader, TestService.Secrets.JoinKey);
        var address = new UriBuilder(new Uri(test.Service.MainRoot, RoomRules.Path));
        address.Scheme = address.Scheme == Uri.UriSchemeHttps ? Uri.UriSchemeWss : Uri.UriSchemeWs;
        await line.ConnectAsync(address.Uri, default);
        foreach (var said in new[] { """{"protocol":"json","version":1}""", """{"type":1,"invocationId":"1","target":"Leave","arguments":[]}""" })
        {
            await line.SendAsync(Encoding.UTF8.GetBytes(said + '\u001e'), WebSocketMessageType.Text, true, default);
            await line.ReceiveAsync(new byte[1000], default);
        }
        return line;
    }

    public Task Do(string method, params object?[] arguments) => connection.InvokeCoreAsync(method, arguments);

    /// <summary>Doesn't wait until it was done.</summary>
    public Task Throw(string method, params object?[] arguments) => connection.SendCoreAsync(method, arguments);

    public async Task<RoomNews> Next() => await news.Reader.ReadAsync().AsTask().WaitAsync(TimeSpan.FromSeconds(30));

    /// <summary>All that came since the last time.</summary>
    public async Task<List<RoomNews>> Heard()
    {
        await Do("Settle");
        var heard = new List<RoomNews>();
        while (await Next() is var one and not RoomNews.Settled)
            heard.Add(one);
        return heard;
    }

    public ValueTask DisposeAsync() => connection.DisposeAsync();
}

/// <summary>A value that no game could write.</summary>
[JsonConverter(typeof(Writer))]
sealed record Raw(string Json)
{
    private sealed class Writer : JsonConverter<Raw>
    {
        public override Raw Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => throw new NotSupportedException();

        public override void Write(Utf8JsonWriter writer, Raw value, JsonSerializerOptions options) => writer.WriteRawValue(value.Json, skipInputValidation: true);
    }
}
