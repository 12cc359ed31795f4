using Tolvik.Engine;

namespace Tolvik.Games.Grade6.SnakeBridge;

/// <summary>The ladders on the panel with the right answer, with a line at their mean. Below them stands what was missed.</summary>
public sealed class SolvedData : Behaviour
{
    /// <summary>Ladders and ropes, by lane.</summary>
    public Sprite[] ladders = [], ropes = [];
    public Dice_VedodiVavUvovuzo[] dice = [];
    public SceneObject meanLine, tray;
    public Label deviation;

    /// <summary>Height of one row, and Y of the ladders' feet.</summary>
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
        foreach (var thing in ladders.Concat(ropes).Select(sprite => sprite.Object).Concat(dice.Select(die => die.Object)))
            thing.Hide();
        var meanY = bottom + data.Mean * rowHeight;
        meanLine.LocalPosition = new(0, meanY, 0);
        foreach (var (i, value) in data.Values.Index())
        {
            var lane = data.FirstLane + i;
            ladders[lane].Picture = LadderArt.Ladder(value);
            ladders[lane].Object.Show();
            ropes[lane].Tie(new(LadderBoard.FromMiddle(lane), meanY, 0), (value - data.Mean) * rowHeight, 0);
        }
    }
}
