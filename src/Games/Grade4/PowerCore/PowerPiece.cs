using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.PowerCore;

/// <summary>One of the five pieces: how large it is, how many of it were taken, and the line that carries them to the core.</summary>
public sealed class PowerPiece : Behaviour
{
    public static readonly Color Unlit = 0x095DA1, Lit = 0x00EB00, Failed = 0xFF5040;

    public Label face, count;

    /// <summary>As much of it is coloured as the piece is of a whole.</summary>
    public Sprite bar;
    public Tint tint;

    /// <summary>The whole piece: a tap takes one more.</summary>
    public Button plus;

    /// <summary>Fills with light as the power runs along the line.</summary>
    public Sprite line;

    /// <summary>The lamp at the line's end.</summary>
    public Sprite indicator;

    /// <summary>Where the taken pieces lie.</summary>
    public PowerRow row;

    [NotCopied] public int Count { get; private set; }

    [NotCopied] public Fraction Size { get; private set; } = new(0, 1);

    public void Offer(Fraction piece)
    {
        Size = piece;
        face.ShowSum(piece);
        bar.Picture = CoreArt.Share(piece, tint);
        bar.Object.Active = !piece.IsWhole;
        indicator.Color = Unlit;
        line.FillAmount = 0;
        count.Color = Color.White;
        Show(0);
    }

    public void Add()
    {
        Show(Count + 1);
        count.Object.Pop();
    }

    public void Clear()
    {
        Show(0);
        line.Object.FillTo(0, 0);
    }

    /// <summary>The light runs along the line if the piece is in use.</summary>
    public void Send(float seconds)
    {
        if (Count > 0)
            line.Object.FillTo(1, seconds);
    }

    /// <summary>Shows how many would have been right.</summary>
    public void Correct(int right)
    {
        Show(right);
        Redden();
    }

    public void Redden() => count.Color = Failed;

    private void Show(int number)
    {
        count.Text = $"{Count = number}";
        row.Lay();
    }
}
