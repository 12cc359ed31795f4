using Tolvik.Engine;

namespace Tolvik.Games.Grade6.SnakeBridge;

/// <summary>The ladders on the panel with the right answer, with a line at their mean. Below them stands what was missed.</summary>
public sealed class SolvedData : Behaviour
{
    /// <summary>By lane.</summary>
    public Sprite[] ladders = [];
    public Dice_VedodiVavUvovuzo[] dice = [];
    public SceneObject meanLine, tray;
    public Label deviation;

    /// <summary>Of one row.</summary>
    public float rowHeight, bottom;

    /// <summary>The distance of each ladder on its die.</summary>
    public void ShowDistances(DataRow data)
    {
        ShowLadders(data);
        tray.Show();
        deviation.Object.Hide();
        foreach (var (i, distance) in data.Distances.Index())
        {
            var die = dice[data.FirstLane + i];
            die.Object.Show();
            die.ResetDice();
            die.DiceNumber = distance;
        }
    }

    /// <summary>All distances together, over how many there are.</summary>
    public void ShowDeviation(DataRow data)
    {
        ShowLadders(data);
        tray.Hide();
        deviation.Object.Show();
        deviation.Text = $"[frac]{string.Join(" + ", data.Distances)}[over]{data.Values.Count}[/frac] = {DataRow.Shortest(data.Deviation)}";
    }

    private void ShowLadders(DataRow data)
    {
        foreach (var thing in ladders.Select(ladder => ladder.Object).Concat(dice.Select(die => die.Object)))
            thing.Hide();
        foreach (var (i, value) in data.Values.Index())
        {
            ladders[data.FirstLane + i].Object.Show();
            ladders[data.FirstLane + i].Picture = LadderArt.Ladder(value);
        }
        meanLine.LocalPosition = new(0, bottom + data.Mean * rowHeight, 0);
    }
}
