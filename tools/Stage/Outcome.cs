using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.StageTool;

/// <summary>
/// Watches what an answer leads to and keeps its height, the best picture of it: the one with the most in it that
/// wasn't there at the submit. That would always be the praise, so praise only counts if the game has shown nothing of
/// its own before. The watch then ends with the praise, since what follows only clears the stage.
/// </summary>
internal sealed class Outcome(Func<Shot> shoot)
{
    private const int FramesBetweenLooks = 15, ShortestShow = 60, LongestShow = 900;

    /// <summary>Frames in which the pieces mostly just move from their places: the earlier a picture of these, the less it counts.</summary>
    private const int Beginning = 150;

    private readonly IAsks game = Finder.First<IAsks>()!;
    private byte[]? atSubmit;
    private int frames;
    private long most = -1;
    private bool isOver, isPraiseTheShow;

    public Shot? Height { get; private set; }

    private static bool IsPraising => Finder.First<QuestionFeedback>() is { isPlayingAnimation: true }
        || Finder.First<PanelFeedbackScript>() is { } cards && (cards.correctCard.Active || cards.wrongCard.Active);

    private static bool HasMovedOn => Finder.First<CorrectAnswerDisplay>() is { panel.ActiveInHierarchy: true }
        || Finder.First<GameManager_Tolvik>() is { userAnswerList.Count: > 0 };

    /// <summary>Call it before each frame, from the open question on.</summary>
    public void Watch()
    {
        if (isOver || atSubmit is null && game.IsUnanswered)
            return;
        var isPraising = IsPraising;
        isPraiseTheShow |= isPraising && frames < ShortestShow;
        isOver = Height is not null && (game.IsOpen || HasMovedOn || frames > LongestShow || isPraising != isPraiseTheShow);
        if (isOver || frames++ % FramesBetweenLooks != 0)
            return;
        var shot = shoot();
        var edges = Edges(shot.Picture);
        atSubmit ??= edges;
        var added = edges.Zip(atSubmit).Sum(edge => (long)Math.Max(0, edge.First - edge.Second)) * Math.Min(frames, Beginning);
        if (added >= most)
            (most, Height) = (added, shot);
    }

    /// <summary>How sharply each pixel differs from its neighbour: a veil or an empty stage has little of that.</summary>
    private static byte[] Edges(SKBitmap picture)
    {
        var colors = picture.GetPixelSpan();
        var edges = new byte[colors.Length / 4 - 1];
        for (var i = 0; i < edges.Length; i++)
            for (var part = i * 4; part < i * 4 + 3; part++)
                edges[i] = (byte)Math.Max(edges[i], Math.Abs(colors[part] - colors[part + 4]));
        return edges;
    }
}
