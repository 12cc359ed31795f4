using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Framework;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.Adaptive;

/// <summary>The example game with a service that sends its questions and takes its result, played through the controls.</summary>
sealed class AdaptiveFrame : IDisposable
{
    private static readonly string Questions = PackedQuestions.Adaptive("9902")[0];

    public AdaptiveFrame(Func<string, string>? questions = null, Func<TestCall, TestReply>? onResult = null, string? folder = null)
    {
        Web = new(call =>
            call.Path.EndsWith("/request-all", StringComparison.Ordinal) ? new(questions?.Invoke(Questions) ?? Questions)
            : onResult is not null && call.Path.Contains("result", StringComparison.Ordinal) ? onResult(call)
            : new("""{"status":"success"}"""));
        Stage = new(dataFolder: folder, settings: new Dictionary<string, string> { ["service_root"] = Web.Root });
    }

    public TestWeb Web { get; }

    public PlayStage Stage { get; }

    public AddingGame Game => Stage.Find<AddingGame>();

    public AdaptiveLearningManager Engine => Stage.Find<AdaptiveLearningManager>();

    public bool HasResult => Finder.First<AdaptiveLearningResultPageForEnterprise>() is not null;

    /// <summary>Through the opening to the first question.</summary>
    public AdaptiveFrame Open()
    {
        Stage.Open("P9902_AL");
        return UntilAsked();
    }

    /// <summary>To the next question, or to the end.</summary>
    public AdaptiveFrame UntilAsked()
    {
        while (!HasResult && !Game.IsOpen)
        {
            Stage.Until(() => HasResult || Game.IsOpen || Stage.Shows("Tap to go on"), "a question");
            if (Stage.Shows("Tap to go on"))
                Stage.Tap(Stage.Find("TapToContinue")).Seconds(0.5f);
        }
        return this;
    }

    /// <summary>One attempt after the other: 'r' for a right one, 'w' for a wrong one.</summary>
    public AdaptiveFrame Answer(string attempts)
    {
        foreach (var attempt in attempts)
        {
            UntilAsked().Stage.Tap($"choice {Array.FindIndex(Game.choices, choice => choice.Text == Game.Right == (attempt == 'r'))}");
            Stage.Until(() => !Game.IsOpen, "the answer to be taken");
        }
        return this;
    }

    /// <summary>Nothing but right answers, to the result.</summary>
    public AdaptiveFrame AnswerAll()
    {
        while (!UntilAsked().HasResult)
            Answer("r");
        return this;
    }

    public void Dispose()
    {
        Stage.Dispose();
        Web.Dispose();
    }
}
