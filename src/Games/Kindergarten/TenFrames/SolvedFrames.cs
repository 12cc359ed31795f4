using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.TenFrames;

/// <summary>On the panel with the right answer: first a full ten, then the ones.</summary>
public sealed class SolvedFrames : Behaviour
{
    private const float CellTime = 0.05f, LastRest = DaziVedezed_Cell.AppearTime - 0.1f;

    public TenFrame contL, contR;
    public Label total;
    public Sprite monster;
    public SceneObject tick;

    /// <param name="kind">Of the monster that would have hatched.</param>
    public void Clear(int kind)
    {
        monster.Picture = MonsterArt.Monster(kind);
        contL.Clear();
        contR.Clear();
        total.ShowSum(0);
        tick.Hide();
    }

    /// <param name="grey">So many of them were given.</param>
    public IEnumerator<Wait> Fill(int cells, int grey)
    {
        for (var i = 0; i < cells; i++)
        {
            var frame = i < CellOrder.FrameCells ? contL : contR;
            frame.cells[i % CellOrder.FrameCells].Light(isGrey: i < grey);
            frame.ShowCount();
            total.ShowSum(i + 1);
            Feel.Hear(CellSounds.Appear);
            yield return CellTime;
        }
        yield return LastRest;
        tick.Show();
    }
}
