using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.BreakingTens;

abstract class BreakingTensPlayer<T> : GamePlayer<T> where T : BreakingTensGame
{
    /// <summary>The tens that make this number; for a wrong answer one more, or one less where there are no more.</summary>
    protected static int Pieces(int number, bool rightly) => number / 10 + (rightly ? 0 : number < BreakingTensRules.Most ? 1 : -1);
}
