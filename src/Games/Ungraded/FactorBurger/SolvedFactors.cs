using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.FactorBurger;

/// <summary>The factors of both numbers in two rows. Those that stand in both light up, and the last of them is the answer.</summary>
public sealed class SolvedFactors : Behaviour
{
    public const int MostFactors = 2 * FactorOrder.MostPairs, TileWidth = 98, TileHeight = 118;

    /// <summary>Both rows. Short ones are larger.</summary>
    public SceneObject table;

    /// <summary>The upper row, then the lower one.</summary>
    public Sprite[] tiles = [];
    public Label[] labels = [];
    public Label answer;
    public SceneObject tick;

    private static readonly ButtonLook Plain = Look.Tile(Tint.White), Common = Look.Tile(Tint.Orange);

    private int[][] rows = [[], []];

    public void SetUp(FactorOrder order)
    {
        const int pitch = 106;
        const float largest = 1.35f;
        rows = [[.. order.Left.Factors.Take(MostFactors)], [.. order.Right.Factors.Take(MostFactors)]];
        table.LocalScale = new(Math.Min(largest, MostFactors / (float)rows.Max(static row => row.Length)));
        for (var i = 0; i < tiles.Length; i++)
        {
            var (row, place) = (rows[i / MostFactors], i % MostFactors);
            tiles[i].Object.Active = place < row.Length;
            if (place >= row.Length)
                continue;
            tiles[i].Object.LocalPosition = new((place - (row.Length - 1) / 2f) * pitch, tiles[i].Object.Y, 0);
            labels[i].Text = $"{row[place]}";
            Dress(i, Plain);
        }
        answer.Text = order.Answer;
        answer.Object.Hide();
        tick.Hide();
    }

    public IEnumerator<Wait> RunSearch()
    {
        const float step = 0.5f;
        foreach (var factor in rows[0].Intersect(rows[1]))
        {
            foreach (var row in (int[])[0, 1])
            {
                var tile = row * MostFactors + Array.IndexOf(rows[row], factor);
                Dress(tile, Common);
                tiles[tile].Object.Pop();
            }
            Feel.Hear("tick");
            yield return step;
        }
        answer.Object.Show();
        answer.Object.Pop();
        tick.Show();
    }

    private void Dress(int tile, ButtonLook look)
    {
        tiles[tile].Picture = look.Up(TileWidth, TileHeight);
        labels[tile].Style = look.Letters(72);
    }
}
