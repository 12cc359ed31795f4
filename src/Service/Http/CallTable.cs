using Tolvik.Engine;
using Tolvik.Service.Data;

namespace Tolvik.Service.Http;

/// <summary>
/// Joins paths and answers. The game names a call's method in a header, if at all, and sends most as POST, so a path
/// alone decides and every verb is taken. Refusals travel with HTTP 200: older screens read any other as "no connection".
/// </summary>
sealed class CallTable(IEndpointRouteBuilder routes, Database data, Players players, Deletions deletions, LocalServiceOptions options)
{
    /// <summary>Bytes. Only pictures, reports and results make a larger form.</summary>
    public const int SmallForm = 64_000;

    /// <summary>A game gives up long before.</summary>
    private static readonly TimeSpan LongestForm = TimeSpan.FromMinutes(1);

    private static readonly Reply Unreadable = Reply.Refused("unreadable request");

    private readonly Line shortWork = new(8, int.MaxValue), passwords = new(1, 2);
    private readonly Line longWork = new(1, Math.Max(1, Environment.ProcessorCount / 2));
    private readonly Places largeForms = new(8);

    /// <summary>A call that needs no player. It asks the database for itself.</summary>
    /// <param name="mayBeLarge">Its form may be larger than <see cref="SmallForm"/>. Such a one is answered as long work.</param>
    public void Add(string path, Func<Call, Reply> answer, bool mayBeLarge = false) => Map(path, shortWork, answer, mayBeLarge);

    /// <summary>The same for a call with a parent's password, whose hash is slow on purpose.</summary>
    public void AddSlow(string path, Func<Call, Reply> answer) => Map(path, passwords, answer);

    /// <summary>
    /// A call of a known player. All it changes is kept together, and only when it succeeds. On this machine a login name will do; a
    /// service that others reach wants the proof for every call.
    /// </summary>
    public void Add(string path, Func<Call, Player, Reply> answer, bool mayBeLarge = false) => Add(path, OfPlayer(answer), mayBeLarge);

    /// <summary>The same, where a login name alone is never enough: classmates know each other's.</summary>
    public void AddProven(string path, Func<Call, Player, Reply> answer) => Add(path, OfProven(answer));

    /// <summary>The same for a result that may have waited on a device for long.</summary>
    /// <param name="isProven">A login name alone is never enough.</param>
    public void AddResult(string path, Func<Call, Player, Reply> answer, bool isProven = false, bool mayBeLarge = false) =>
        Add(path, OfNamed((call, player) =>
            options.SharedAs is null && !isProven || players.IsCaller(player, call.GameCode, call.Proof) ? answer(call, player)
            : players.IsFormerCaller(player, call.GameCode, call.Proof) ? answer(call, player with { IsCalledByFormerCode = true })
            : Reply.Unauthorised), mayBeLarge);

    /// <summary>For a call that does its work in several parts, each of which is kept by itself.</summary>
    public Func<Call, Reply> OfPlayer(Func<Call, Player, Reply> answer) => options.SharedAs is null ? OfNamed(answer) : OfProven(answer);

    public Func<Call, Reply> OfProven(Func<Call, Player, Reply> answer) =>
        OfNamed((call, player) => players.IsCaller(player, call.GameCode, call.Proof) ? answer(call, player) : Reply.Unauthorised);

    private Func<Call, Reply> OfNamed(Func<Call, Player, Reply> answer) =>
        call => data.Do(() => players.Find(call.GameCode) is { } player ? answer(call, player) : Nobody(call));

    private Reply Nobody(Call call) =>
        deletions.Successor(call.GameCode, call.Proof) is { } guest ? Reply.Deleted(guest.StudentId) : Reply.Unauthorised;

    private void Map(string path, Line line, Func<Call, Reply> answer, bool mayBeLarge = false) =>
        routes.Map(path, context => Answer(context, line, answer, mayBeLarge));

    private async Task Answer(HttpContext context, Line line, Func<Call, Reply> answer, bool mayBeLarge)
    {
        byte[] reply;
        try
        {
            var isLarge = context.Request.HasFormContentType && !(context.Request.ContentLength <= SmallForm);
            reply = !isLarge ? await ReplyTo(context, line, answer)
                : mayBeLarge ? await largeForms.Take(Call.MachineOf(context), () => ReplyTo(context, longWork, answer), context.RequestAborted)
                : Unreadable.ToJson();
        }
        catch (Exception e) when (!context.RequestAborted.IsCancellationRequested)
        {
            // The pattern, since a path may hold a profile's id.
            options.Log($"{(context.GetEndpoint() as RouteEndpoint)?.RoutePattern.RawText}: {e}");
            if (Database.IsDiskTrouble(e))
                options.Troubled(StorageTrouble.CannotSave);
            reply = new Reply("exception", "the service could not answer").ToJson();
        }
        await Send(context, reply);
    }

    private async Task<byte[]> ReplyTo(HttpContext context, Line line, Func<Call, Reply> answer)
    {
        if (await Form(context) is not { } form)
            return Unreadable.ToJson();
        var call = new Call(context, form);
        // To write a long answer takes as much of the machine as to find it.
        var written = Array.Empty<byte>();
        var rest = await line.Do(call, () =>
        {
            var reply = answer(call);
            if (reply.Rest is null)
                written = reply.ToJson();
            return reply.Rest;
        });
        return rest is null ? written : await longWork.Do(call, () => rest().ToJson(), player: call.GameCode);
    }

    /// <summary>Null when what was sent is no form at all, too large, or cut off, since it took too long or the game has ended.</summary>
    private async Task<IFormCollection?> Form(HttpContext context)
    {
        var request = context.Request;
        if (!request.HasFormContentType)
            return FormCollection.Empty;
        // To a game that is a lost connection: it keeps its results.
        using var late = new CancellationTokenSource(LongestForm, options.Clock);
        await using var ending = late.Token.Register(context.Abort);
        try
        {
            var form = await request.ReadFormAsync(context.RequestAborted);
            // SQLite may take two texts for one that differ only after a NUL. In the other kind of form it is refused anyway.
            return form.Any(static field => field.Value.ToString().Contains('\0')) ? null : form;
        }
        catch (Exception e) when (e is InvalidDataException or IOException or NotSupportedException or OperationCanceledException)
        {
            return null;
        }
    }

    public static Task Send(HttpContext context, Reply reply) => Send(context, reply.ToJson());

    private static Task Send(HttpContext context, byte[] body)
    {
        context.Response.ContentType = "application/json";
        context.Response.ContentLength = body.Length;
        return context.Response.Body.WriteAsync(body, 0, body.Length);
    }
}
