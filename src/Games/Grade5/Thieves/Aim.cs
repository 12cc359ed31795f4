using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.Thieves;

/// <summary>A thief's aim. It goes a step with each swipe.</summary>
public sealed class Aim : Behaviour
{
    public GridMarker marker;

    /// <summary>Orders the aims, which may stand on one another.</summary>
    public Widget body;

    /// <summary>Pulses while this aim is the chosen one, and says its place.</summary>
    public Sprite sight;
    public Label label;
    public SceneObject plate;

    /// <summary>Right or wrong, over the aim.</summary>
    public Sprite result;

    /// <summary>The thief himself, looking out where he really is.</summary>
    public Sprite thief;

    [NotCopied]
    public Cell Cell
    {
        get => marker.Cell;
        private set => marker.Send(value, atOnce: true);
    }

    public void Reset()
    {
        Cell = Grounds.Corner;
        result.Hidden();
        thief.Faded(0);
        Choose(false);
        Write();
    }

    public void Choose(bool isChosen)
    {
        sight.Object.Get<Animator>().Play(isChosen ? "Chosen" : "Still");
        body.Deep(isChosen ? AimBoard.ChosenDepth : AimBoard.AimDepth);
        plate.Active = isChosen;
    }

    public bool Step(int columns, int rows)
    {
        if (!marker.Step(columns, rows))
            return false;
        Write();
        return true;
    }

    public void ShowResult(bool isRight)
    {
        Choose(false);
        result.Picture = isRight ? ThievesArt.Found : ThievesArt.Missed;
        result.Object.Show();
    }

    /// <summary>The thief had the laugh: there he is.</summary>
    public void Reveal()
    {
        Object.Hide();
        thief.Object.FadeTo(1, 0.5f, Ease.BounceIn);
    }

    /// <summary>The plate stands above the aim, and below it in the highest row. It keeps off the numbers at the side.</summary>
    private void Write()
    {
        const float apart = 78, aside = 14;
        label.Text = $"({Cell.Column},{Cell.Row})";
        plate.LocalPosition = new(
            Cell.Column == Grounds.Corner.Column ? aside : 0, Grounds.Has(Cell with { Row = Cell.Row + 1 }) ? apart : -apart, 0);
    }
}
