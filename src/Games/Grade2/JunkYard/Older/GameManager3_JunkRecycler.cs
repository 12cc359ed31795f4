using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>
/// The first-generation build. The level says how many pieces there are. In its tutorial the right one is the first of 5 and 8.
/// </summary>
public sealed class GameManager3_JunkRecycler : EstimatorGame
{
    protected override WantedLength Read(ResponseQuestion_P227 question) =>
        IsTutorial ? base.Read(question) : base.Read(question) with { Pieces = WantedLength.PiecesAt(CurrentLevel, GameRandom.Dice) };

    protected override int[] Deal() => IsTutorial ? [5, 8] : base.Deal();

    /// <summary>The piece of the wanted length takes the place of the child's.</summary>
    protected override IEnumerator<Wait> RunMistake(ResponseQuestion_P227 question)
    {
        var right = spriteMeasureJunk[Array.IndexOf(Lengths, Asked.Length)].Object;
        right.LocalPosition = new(Slot, 0);
        right.Show();
        right.Pop();
        return base.RunMistake(question);
    }
}
