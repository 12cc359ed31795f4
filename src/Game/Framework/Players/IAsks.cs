namespace Tolvik.Game.Framework;

/// <summary>A game that asks questions and says when it does. Whoever plays it from outside goes by this.</summary>
public interface IAsks
{
    /// <summary>A question is on the screen and can be answered now. It stays false from the answer to the next question.</summary>
    bool IsOpen { get; }

    /// <summary>The question is closed for a moment, but has no answer yet.</summary>
    bool IsBetweenMoves => false;

    /// <summary>The question can be answered now or after the move that is being carried out.</summary>
    bool IsUnanswered => IsOpen || IsBetweenMoves;

    /// <summary>An answer was given, and what follows it hasn't led on yet.</summary>
    bool IsShowingAnswer => false;

    /// <summary>The question belongs to the tutorial: it counts for nothing, and the game begins after it.</summary>
    bool IsTutorial { get; }

    /// <summary>The answer that stands there in the tutorial is right, so the hand may tap GO.</summary>
    bool IsTutorialSolved => false;

    /// <summary>Rises with each question that comes in, also when it is the same again.</summary>
    int TimesAsked => 0;
}
