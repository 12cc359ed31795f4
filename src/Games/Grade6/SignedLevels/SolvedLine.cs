using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SignedLevels;

/// <summary>The line on the panel with the right answer, and who stands where it should have been found.</summary>
public sealed class SolvedLine : Behaviour
{
    /// <summary>By place on the line.</summary>
    public Label[] labels = [];

    /// <summary>By value.</summary>
    public SceneObject[] characters = [];

    /// <summary>Goes with the one who was asked for.</summary>
    public SceneObject tick;

    /// <summary>Between two places.</summary>
    public float apart;

    public void SetUp(Lineup lineup, string answer)
    {
        foreach (var (label, text) in labels.Zip(lineup.Labels))
            label.ShowSum(text);
        for (var i = 0; i < characters.Length; i++)
        {
            characters[i].Active = i < lineup.Values.Count && lineup.Values[i] == answer;
            characters[i].LocalPosition = PlaceOf(lineup.PlaceOf(answer));
        }
        tick.LocalPosition = PlaceOf(lineup.PlaceOf(answer));

        System.Numerics.Vector3 PlaceOf(int place) => new((place - (Lineup.Places - 1) / 2f) * apart, 0, 0);
    }
}
