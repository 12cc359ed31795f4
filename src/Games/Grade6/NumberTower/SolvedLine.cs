using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.NumberTower;

/// <summary>The line on the panel with the right answer, and who stands where it should have been found.</summary>
public sealed class SolvedLine : Behaviour
{
    private const int TickAside = 92, Beside = 140;

    /// <summary>The numbers of the line, from the left.</summary>
    public Label[] labels = [];

    /// <summary>Who stands at each value.</summary>
    public SceneObject[] characters = [];

    /// <summary>Go with the one who was asked for: beside him, and behind his number.</summary>
    public SceneObject tick, mark;

    /// <summary>From the number that is given, where one is to count from there, and how far.</summary>
    public Sprite jump;
    public Label distance;

    /// <summary>How the number was found.</summary>
    public Label sum;

    /// <summary>From one place of the line to the next.</summary>
    public float apart;

    public void SetUp(Lineup lineup, ResponseQuestion_P75_New question)
    {
        var answer = question.answer!;
        sum.Text = Lineup.Tell(question, question.answer!);
        foreach (var (label, text) in labels.Zip(lineup.Labels))
            label.ShowSum(text);
        var x = PlaceOf(answer);
        for (var i = 0; i < characters.Length; i++)
        {
            characters[i].Active = i < lineup.Values.Count && lineup.Values[i] == answer;
            characters[i].LocalPosition = new(x, 0, 0);
        }
        // On the side where there is room.
        tick.LocalPosition = new(x + (x > 0 ? -TickAside : TickAside), tick.Y, 0);
        mark.LocalPosition = new(x, mark.Y, 0);
        distance.Text = Lineup.Distance(question);
        jump.Object.Active = distance.Text != "" && lineup.Labels.Contains(question.questionparam_3);
        if (!jump.Object.Active)
            return;
        var from = PlaceOf(question.questionparam_3!);
        jump.Picture = LineArt.Jump((int)Math.Abs(x - from));
        jump.UseNaturalSize();
        jump.Object.X = (x + from) / 2;
        // Clear of who stands at the answer.
        distance.Object.X = Math.Sign(from - x) * Math.Max(0, Beside - Math.Abs(x - from) / 2);

        float PlaceOf(string value) => (lineup.PlaceOf(value) - (Lineup.Places - 1) / 2f) * apart;
    }
}
