using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.Packing;

/// <summary>On the panel after a mistake: how often each source gives, and what the scale then tells.</summary>
public sealed class SolvedOrder : Behaviour
{
    private const float Beat = 1.2f, RowsApart = 125;
    private const int LowestReading = 70;

    public SolvedRow left, right;

    /// <summary>The juice in the small container, with the amount below its surface.</summary>
    public Sprite? fill;
    public Label? fillLabel;

    /// <summary>The needle of the small scale, the labels of its dial from 0 to the end, and the sum that it shows.</summary>
    public SceneObject? needle;
    public Label[] marks = [];
    public Label? sum;

    private PackingOrder order;

    public void SetUp(PackingOrder solved)
    {
        order = solved;
        var (lefts, rights) = order.Recipe!.Value;
        Write(left, order.Left, lefts, rights == 0 ? 0 : RowsApart);
        Write(right, order.Right, rights, lefts == 0 ? 0 : -RowsApart);
        left.Fruits?.Picture = PackingArt.Fruits(order.LeftGives);
        right.Fruits?.Picture = PackingArt.Fruits(order.RightGives);
        fill?.Object.HeightTo(0, 0);
        fillLabel?.Text = "";
        needle?.Angle = 0;
        foreach (var (i, mark) in marks.Index())
            mark.Text = order.Written(order.Capacity * i / 2);
        sum?.Text = "";
    }

    public IEnumerator<Wait> RunPacking()
    {
        const float filling = 0.8f;
        var (lefts, rights) = order.Recipe!.Value;
        var packed = 0;
        foreach (var (row, amount) in new[] { (left, lefts * order.LeftGives), (right, rights * order.RightGives) })
        {
            if (amount == 0)
                continue;
            var before = Angle(packed);
            packed += amount;
            row.Place.Show();
            row.Place.Pop();
            Feel.Hear("count");
            fill?.Object.HeightTo(Height(packed), filling);
            needle?.TurnTo(needle.Angle + Angle(packed) - before, filling);
            yield return Beat;
        }
        sum?.Text = order.Sum();
        if (fillLabel is null)
            yield break;
        var y = Math.Max(LowestReading, Height(packed) - LowestReading);
        fillLabel.Object.Y = y;
        fillLabel.Text = Quantity.Shown(order.Asked);
    }

    private int Angle(int mass) => P48_ContainerScript.NeedleAngle(mass, order.Capacity);

    private int Height(int amount) => amount * JuiceGame.FullHeight / order.Capacity;

    private static void Write(SolvedRow row, string gives, int count, float y)
    {
        (row.Count.Text, row.Gives.Text) = ($"{count} ×", Quantity.Shown(gives));
        row.Place.Y = y;
        row.Place.Hide();
    }
}

/// <param name="Fruits">Where oranges are packed, what the source drops.</param>
public sealed record SolvedRow(SceneObject Place, Label Count, Label Gives, Sprite? Fruits = null);
