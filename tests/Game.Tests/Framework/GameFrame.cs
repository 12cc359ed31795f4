using Tolvik.Stage;

namespace Tolvik.Game.Tests.Framework;

/// <summary>A stage with a service that has no questions, so that games play their packed ones, and takes every result.</summary>
sealed class GameFrame : IDisposable
{
    public GameFrame() => Stage = new(settings: new Dictionary<string, string> { ["service_root"] = Web.Root });

    public TestWeb Web { get; } = new(call => call.Path.EndsWith("/result", StringComparison.Ordinal) ? new("{\"status\":\"success\"}") : new("", 500));

    public PlayStage Stage { get; }

    public SumGame Game => Stage.Find<SumGame>();

    /// <summary>Up to the question whether to show the tutorial.</summary>
    public GameFrame Open(string scene = "P9901")
    {
        Stage.Open(scene).Until(() => Stage.Shows("SHOW ME!"), "the dialog").Seconds(0.5f);
        return this;
    }

    public GameFrame Play()
    {
        Stage.Tap("no").Seconds(0.5f);
        return this;
    }

    public GameFrame Answer(bool rightly)
    {
        var before = Game.userAnswerList.Count;
        Stage.Tap($"choice {(rightly ? 0 : 1)}").Until(() => Game.userAnswerList.Count > before || Stage.Shows("Tap to go on"), "the next question");
        if (!rightly)
            Stage.Tap("hand").Until(() => Game.userAnswerList.Count > before, "the next question");
        Stage.Seconds(1.5f);
        return this;
    }

    public void Dispose()
    {
        Stage.Dispose();
        Web.Dispose();
    }
}
