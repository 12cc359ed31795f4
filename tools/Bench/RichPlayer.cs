/*
 * Sends a development service the requests of its demo player, one after another, and keeps the
 * seconds that each took. Furnish and MakeTheOtherCalls only choose paths and form fields; both go
 * through Call, which builds the request, waits for the answer and adds a row to times. Medians
 * groups those rows when it is enumerated, so it is read after the calls.
 */
using System.Diagnostics;
using System.Text.Json;
using Tolvik.Game.Contract;
using Tolvik.Service;

namespace Tolvik.Bench;

/// <summary>The demo player of a service for development, who buys all there is and notes how long each call takes.</summary>
internal sealed class RichPlayer(LocalService service)
{
    private const int Rounds = 11;

    private static readonly HttpClient Web = new();

    private readonly List<(string Call, double Seconds)> times = [];

    /// <summary>
    /// Grouped by the path with its gap still open, so the purchases of all items count as one
    /// call, "multi-player-game/purchase/…".
    /// </summary>
    public IEnumerable<(string Call, double Seconds)> Medians =>
        times.GroupBy(static time => time.Call, static time => time.Seconds).Select(static call => (call.Key, call.Median()));

    /// <summary>Four houses with every item, and one of them in each slot.</summary>
    public void Furnish()
    {
        for (var round = 0; round < Rounds; round++)
            Call("game/add/coin", "", ("coin", 100_000 + round), ("set", 1));
        for (var floor = 1; floor <= ShipItems.Floors; floor++)
        {
            Call("game/spaceship/unlock/floor", "", ("spaceship_id", ShipItems.ShipId), ("floor_id", floor));
            foreach (var item in ShipItems.Of(floor))
                Call("game/spaceship/unlock/item", "", ("floor_id", floor), ("item_id", item.Id));
            // The last item of each chunk stands in the slot: with three per slot, ten items would
            // give the 3rd, 6th, 9th and 10th. ShipItems.Of must therefore list the items slot by
            // slot.
            var placed = ShipItems.Of(floor).Chunk(ShipItems.PerSlot).Select(static slot => slot[^1].Id);
            Call("game/spaceship/floor/{0}/items", $"{floor}", ("item_id", string.Join(',', placed)));
        }
    }

    public void MakeTheOtherCalls()
    {
        var prices = JsonDocument.Parse(Call("multi-player-game/items/price")).RootElement.GetProperty("data");
        foreach (var part in prices.EnumerateArray())
            Call("multi-player-game/purchase/{0}", part.GetProperty("item_id").GetString()!);
        for (var round = 0; round < Rounds; round++)
        {
            foreach (var path in (string[])["game/user-map", "multi-player-game/player", "multi-player-game/items/price", "game/spaceship"])
                Call(path);
            Call("announcement/version");
            Call("player/guided_tutorial", "", ("shop", round));
            var gender = round % 2 == 0 ? "F" : "M";
            Call("multi-player-game/update", "", ("gender", gender), ("current", "H_Jock,E_Trio,S_Sky,C_Stripes"));
            Call("multi-player-game/avatar-selection", "", ("gender", gender),
                ("avatar", """{"skin":{"id":"S_Gold"},"hat":{"id":"H_Chef"},"eye":{"id":"E_Solo"},"clothes":{"id":"C_Hero"}}"""));
        }
    }

    private string Call(string path, string part = "", params (string Name, object Value)[] form)
    {
        var code = service.Secrets.DevelopmentGameCode;
        // Without form fields the call is a GET with no body, so the purchases are GETs too; a
        // single field makes it a POST.
        using var request = new HttpRequestMessage(form is [] ? HttpMethod.Get : HttpMethod.Post, service.MainRoot + "3.0/" + string.Format(path, part))
        {
            Headers = { { "X-username", code }, { "X-token", code } },
            Content = form is [] ? null : new FormUrlEncodedContent(form.Select(static field => KeyValuePair.Create(field.Name, $"{field.Value}"))),
        };
        var start = Stopwatch.GetTimestamp();
        using var reply = Web.SendAsync(request).Result;
        var answer = reply.Content.ReadAsStringAsync().Result;
        // The clock has run from sending until the whole body is read; building the request is
        // left out.
        times.Add((string.Format(path, "…"), Stopwatch.GetElapsedTime(start).TotalSeconds));
        // Only the text "success", with its quotes, is looked for, not the status code. Anything
        // else ends the run with the service's answer in the message.
        return answer.Contains("\"success\"") ? answer : throw new InvalidOperationException($"{path} answers {answer}");
    }
}
