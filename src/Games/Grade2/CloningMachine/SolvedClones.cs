using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.CloningMachine;

/// <summary>On the panel after a mistake: every box with the right number, and beside it the flies that it makes.</summary>
public sealed class SolvedClones : Behaviour
{
    private const float Width = 840, Height = 560, WidestColumn = 190, HighestRow = 170, Gap = 14, Beat = 0.4f;

    public CloneBox[] boxes = [];

    /// <summary>Pale strips, each behind a box and its flies.</summary>
    public Sprite[] bands = [];
    public Sprite[] flies = [];

    private CloneOrder order = new(0, 0, 0, 0);

    /// <summary>Each box stands above its column or before its row. The flies are still out of sight.</summary>
    public void Show(CloneOrder solved)
    {
        order = solved;
        var (columns, rows) = order.BoxesFillColumns ? (order.Columns, order.Rows + 1) : (order.Columns + 1, order.Rows);
        var (pitchX, pitchY) = (MathF.Min(WidestColumn, Width / columns), MathF.Min(HighestRow, Height / rows));
        var boxSize = MathF.Min((pitchX - Gap) / CloneArt.BoxWidth, (pitchY - Gap) / CloneArt.BoxHeight);
        var flySize = MathF.Min((pitchX - Gap) / CloneArt.FlyWidth, (pitchY - Gap) / CloneArt.FlyHeight);
        foreach (var (i, box) in boxes.Index())
        {
            box.Place.Active = bands[i].Object.Active = i < order.Boxes;
            box.Number.Text = $"{order.PerBox}";
            box.HighLight.Hide();
            Put(box.Place, i, 0, boxSize);
            var (first, last) = (Place(i, 0), Place(i, order.PerBox));
            bands[i].At((first.X + last.X) / 2, (first.Y + last.Y) / 2);
            bands[i].Width = (int)(MathF.Abs(last.X - first.X) + pitchX - Gap);
            bands[i].Height = (int)(MathF.Abs(last.Y - first.Y) + pitchY - Gap);
        }
        foreach (var (i, fly) in flies.Index())
        {
            fly.Object.Hide();
            fly.Picture = CloneArt.Fly(CloneArt.TintOf(i / order.PerBox + 1));
            Put(fly.Object, i / order.PerBox, i % order.PerBox + 1, flySize);
        }

        // The box is the first of its strip.
        (float X, float Y) Place(int strip, int along)
        {
            var (column, row) = order.BoxesFillColumns ? (strip, along) : (along, strip);
            return ((column - (columns - 1) / 2f) * pitchX, ((rows - 1) / 2f - row) * pitchY);
        }

        void Put(SceneObject thing, int strip, int along, float scale)
        {
            var (x, y) = Place(strip, along);
            (thing.LocalPosition, thing.LocalScale) = (new(x, y, 0), new(scale));
        }
    }

    public IEnumerator<Wait> RunFilling(Action onBox)
    {
        const float hatched = 0.6f;
        for (var box = 0; box < order.Boxes; box++)
        {
            boxes[box].HighLight.Show();
            boxes[box].Number.Object.Pop();
            foreach (var fly in flies[(box * order.PerBox)..((box + 1) * order.PerBox)].Select(fly => fly.Object))
            {
                var size = fly.LocalScale;
                fly.LocalScale = size * hatched;
                fly.Show();
                fly.SwellTo(size);
            }
            onBox();
            yield return Beat;
        }
    }
}
