using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.FractionMinefield;

/// <summary>The field. Each swipe cuts it one way and shades what its fraction takes; then the mines show.</summary>
public sealed class Minefield : Behaviour
{
    public const int Side = 680;

    public const float RevealTime = 1;

    private const float MineToCell = 0.78f;

    /// <summary>The field as it was before the last swipe, and what that swipe draws over it.</summary>
    public Sprite before, after;

    /// <summary>Carries the mines.</summary>
    public Widget landmines;
    public Mine[] mines = [];

    /// <summary>What a mistake leaves behind.</summary>
    public SceneObject explosion, explosioncrater, whiteflash;

    private FieldProduct product = new(new(1, 2), new(1, 2));

    [NotCopied] public bool HasColumns { get; private set; }

    [NotCopied] public bool HasRows { get; private set; }

    private IEnumerable<Mine> Laid => mines.Take(product.Product.Numerator);

    public void Clear(FieldProduct next)
    {
        (product, HasColumns, HasRows) = (next, false, false);
        foreach (var thing in new[] { before.Object, after.Object, explosion, explosioncrater, whiteflash })
            thing.Hide();
        landmines.Object.FadeTo(0, 0);
        var (across, down) = (product.First, product.Second);
        var cell = MathF.Min((float)Side / across.Denominator, (float)Side / down.Denominator);
        foreach (var mine in mines)
            mine.Object.Hide();
        foreach (var (mine, place) in mines.Zip(FractionArea.Places(across, down, Side, Side)))
        {
            mine.Object.MoveTo(place.X, place.Y, 0);
            mine.Object.ScaleTo(cell * MineToCell / Mine.Size, 0);
            mine.Object.Show();
            mine.Lie();
        }
    }

    /// <summary>The first fraction comes from above, the second from the left.</summary>
    public void Reveal(bool isFirst)
    {
        (before.Picture, before.Object.Active) = (after.Picture, after.Object.Active);
        (HasColumns, HasRows) = (HasColumns || isFirst, HasRows || !isFirst);
        after.Picture = MinefieldArt.Area(HasColumns ? product.First : new(0, 1), HasRows ? product.Second : new(0, 1), Side);
        (after.Fill, after.FillAmount) = (isFirst ? FillKind.Down : FillKind.Right, 0);
        after.Object.Show();
        after.Object.FillTo(1, RevealTime);
    }

    public void ShowMines() => landmines.Object.FadeTo(1, 1);

    public void Blink()
    {
        foreach (var mine in Laid)
            mine.Blink();
    }

    /// <summary>Flowers grow in place of the mines.</summary>
    public void Defuse()
    {
        foreach (var mine in Laid)
            mine.Bloom();
    }

    public void BlowUp()
    {
        whiteflash.Show();
        whiteflash.FadeTo(0.6f, 0);
        whiteflash.FadeTo(0, 0.4f);
        explosion.Show();
        explosion.Pop();
        foreach (var thing in new[] { before.Object, after.Object }.Concat(mines.Select(mine => mine.Object)))
            thing.Hide();
    }

    public void LeaveCrater()
    {
        explosioncrater.Show();
        explosion.FadeTo(1, 0);
        explosion.FadeTo(0, 1);
    }
}
