using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.FriendlyMuncher;

/// <summary>The card with the question as a sum. When the muncher has left for the seesaw, it tells there what was eaten.</summary>
public sealed class Riddle : Behaviour
{
    public Label sum;
    public Vector3 above, below;

    public void Ask(Meal meal)
    {
        Object.MoveTo(above, 0);
        sum.ShowSum(meal.Riddle);
    }

    public void Tell(Meal meal, IEnumerable<int> eaten)
    {
        Object.GlideTo(below);
        sum.ShowSum(meal.Sum(eaten));
    }
}
