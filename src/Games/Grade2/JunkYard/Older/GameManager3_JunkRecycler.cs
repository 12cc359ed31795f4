using Tolvik.Engine;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>
/// The first-generation build. The level says how many pieces there are. In its tutorial the right one is the first of 5 and 8.
/// </summary>
public sealed class GameManager3_JunkRecycler : EstimatorGame
{
    protected override WantedLength Read(ResponseQuestion_P227 question) =>
        IsTutorial ? base.Read(question) : base.Read(question) with { Pieces = WantedLength.PiecesAt(CurrentLevel, GameRandom.Dice) };

    protected override int[] Deal() => IsTutorial ? [5, 8] : base.Deal();
}
