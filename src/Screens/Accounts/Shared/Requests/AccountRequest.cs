using System.Text.Json;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Startup;
using static Tolvik.Game.Core.WWWProcessor;
using static Tolvik.Game.Core.WWWProcessor.ResponseStatusType;

namespace Tolvik.Screens.Accounts;

/// <summary>What came of a request. <paramref name="Reply"/> is an empty record if the text couldn't be read.</summary>
/// <param name="Attempt">Which address answered: 1 the main, 2 the processing, 3 the backup one.</param>
public sealed record Answer<T>(ResponseStatusType Status, string Text, T Reply, int Attempt = 1) where T : ServerResponse, new()
{
    public bool Succeeded => Status == SUCCESS;

    public string Message => Reply.message ?? "";

    /// <summary>
    /// Whether the service wants a pause, after too many wrong passwords for this name. The
    /// password just sent may be right, so a remembered one is kept.
    /// </summary>
    public bool MustWait => Message == AccountRules.TooManyTries;

    /// <summary>The player stood in line for it and has pressed CANCEL, so there is nothing more to say.</summary>
    public bool WasGivenUp { get; init; }

    /// <summary>The service has understood and says no, such as to a wrong password.</summary>
    public bool WasRefused => Status == FAILED_WITH_ERROR && !MustWait;

    public static Answer<T> Of(ResponseStatusType status, string text, int attempt = 1)
    {
        try
        {
            return new(status, text, GameJson.Read<T>(text) ?? new(), attempt);
        }
        catch (JsonException)
        {
            // A success that can't be read counts as a failure.
            return new(status == SUCCESS ? FAILED_WITH_TECHNICAL_ISSUE : status, text, new(), attempt);
        }
    }
}

/// <summary>Which failures send a request on from the main address to the processing one, and from there to the backup.</summary>
public enum FallOver
{
    Never,

    /// <summary>An answer that makes no sense; not a refusal, a time-out or a missing connection.</summary>
    OnTrouble,
    OnTroubleAndTimeOut,
    OnEveryFailure,
}

/// <summary>A request of the account screens, ready to be sent. <typeparamref name="T"/> is its reply.</summary>
/// <param name="Path">Below the versioned address.</param>
public sealed record AccountRequest<T>(string Path, Dictionary<string, string> Headers, Dictionary<string, string>? Form = null)
    where T : ServerResponse, new()
{
    private const int LastAttempt = 3;

    /// <summary>As often as the service lets in another child of a school that is full of new ones.</summary>
    private const float SecondsInLine = 6;

    /// <summary>The path lies directly below the main address, without the version.</summary>
    public bool IsUnversioned { get; init; }

    /// <summary>In seconds of game time, for each attempt.</summary>
    public float TimeOut { get; init; } = WWWProcessorManager.DEFAULT_TIME_OUT_DURATION;

    /// <inheritdoc cref="ApiCall.LogsContent"/>
    public bool LogsContent { get; init; } = true;

    /// <summary>
    /// The player waits for it, and it holds no password. Where too many come at once, a box says so, and the request is sent again until
    /// it is its turn.
    /// </summary>
    public bool StandsInLine { get; init; }

    /// <summary>Calls <paramref name="done"/> once, after the last attempt, unless <paramref name="screen"/> is gone by then.</summary>
    /// <param name="loading">Shown while the request runs.</param>
    public void Send(Behaviour screen, Action<Answer<T>> done, SceneObject? loading = null, FallOver fallOver = FallOver.Never, int attempt = 1) =>
        WWWProcessorManager.ProcessCallingAPI(new(Address(attempt), Form, null, Headers, Loading: loading, TimeOut: TimeOut, LogsContent: LogsContent,
            onCompleteCallback: (status, text) =>
            {
                if (!screen.Exists())
                    return;
                FontAssetBundleManager.BringLettersFor(text);
                var answer = Answer<T>.Of(status, text, attempt);
                if (Advances(fallOver, answer.Status) && NextAfter(attempt) is { } next)
                    Send(screen, done, loading, fallOver, next);
                else if (answer.MustWait && StandsInLine)
                    screen.StartRoutine(StandInLine(screen, done, answer, fallOver));
                else
                    done(answer);
            }));

    /// <summary>Sends it once, as a plain web request whose failure is reported to nobody.</summary>
    public IEnumerator<Wait> RunPlainly(Action<Answer<T>> done)
    {
        var form = new WebForm();
        foreach (var (name, value) in Form ?? [])
            form.Add(name, value);
        var request = Form is null ? WebRequest.Get(Address(1), Headers) : WebRequest.Post(Address(1), form, Headers);
        var end = GameClock.Time + TimeOut;
        yield return Wait.Until(() => request.IsDone || GameClock.Time >= end);
        var answer = Answer<T>.Of(Judge(request, isLate: !request.IsDone, out _), request.Text);
        request.Abort();
        done(answer);
    }

    private IEnumerator<Wait> StandInLine(Behaviour screen, Action<Answer<T>> done, Answer<T> answer, FallOver fallOver)
    {
        var box = TolvikGameUtility.ShowGameMessageBox(
            "Just a moment!", "Many children are coming in right now. Your turn comes soon, all by itself.", "CANCEL", needToLocalize: true, 400);
        while (answer.MustWait && box.Exists())
        {
            var next = GameClock.Time + SecondsInLine;
            yield return Wait.Until(() => GameClock.Time >= next || !box.Exists());
            if (!box.Exists())
                break;
            var isAnswered = false;
            (this with { StandsInLine = false }).Send(screen, sent => (answer, isAnswered) = (sent, true), fallOver: fallOver);
            yield return Wait.Until(() => isAnswered);
        }
        if (box.Exists())
            GameMessageBox.DestroyMessageBox(box);
        done(answer with { WasGivenUp = answer.MustWait });
    }

    private static bool Advances(FallOver rule, ResponseStatusType status) => status switch
    {
        SUCCESS => false,
        FAILED_WITH_ERROR or FAILED_WITH_OFFLINE => rule == FallOver.OnEveryFailure,
        FAILED_WITH_TIME_OUT => rule is FallOver.OnTroubleAndTimeOut or FallOver.OnEveryFailure,
        _ => rule != FallOver.Never,
    };

    /// <summary>The address to try next; null after the last one. An installation may have no further addresses.</summary>
    private static int? NextAfter(int attempt) => attempt switch
    {
        1 when GameSetting._processingDomain != "" => 2,
        < LastAttempt when GameSetting._backupDomain != "" => LastAttempt,
        _ => null,
    };

    private string Address(int attempt) => attempt switch
    {
        _ when IsUnversioned => GameSetting.DOMAIN_NAME_NO_VERSION,
        2 => GameSetting.PROCESSING_DOMAIN_NAME,
        LastAttempt => GameSetting.BACKUP_DOMAIN_NAME,
        _ => GameSetting.DOMAIN_NAME,
    } + Path;
}
