using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.NumberTower;

/// <summary>All levels on the panel with the right answer: where the ride began, and where it should have ended.</summary>
public sealed class SolvedRide : Behaviour
{
    public const int LevelHeight = 92;

    /// <summary>The numbers of the levels, from the top.</summary>
    public Label[] labels = [];
    public SceneObject start, character;

    /// <summary>The way from one to the other.</summary>
    public Label sum;

    public static float PlaceOf(int level) => ((Ride.Levels - 1) / 2f - level) * LevelHeight;

    public void SetUp(Scale scale)
    {
        foreach (var (label, text) in labels.Zip(scale.Labels))
            label.ShowSum(text);
        sum.ShowSum(scale.Solved ?? "");
        start.LocalPosition = new(0, PlaceOf(scale.Start), 0);
        character.LocalPosition = new(0, PlaceOf(scale.Answer), 0);
    }
}
