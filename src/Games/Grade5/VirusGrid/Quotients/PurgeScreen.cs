using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.VirusGrid;

/// <summary>
/// A hundred cells, a row for each tenth. They show the dividend and how much of it the child's charges cover; afterwards, who was
/// purged.
/// </summary>
public sealed class PurgeScreen : Behaviour
{
    private static readonly Color Waiting = 0xB9BFE4, TooMuch = 0xF0506A, Empty = 0x3A4280;

    /// <summary>Everything that the screen shows.</summary>
    public SceneObject widgetDisplay3;

    /// <summary>The cells and who is in them, row by row.</summary>
    public Sprite[] cells = [], listDisplayIcon = [];

    /// <summary>Of the charges.</summary>
    public ShareNumbers numbers;

    /// <summary>What a cell of the dividend is like, and any other.</summary>
    public Picture infected, healthy;

    /// <summary>Cut the rows into hundredths.</summary>
    public SceneObject objectDisplayHoriLines;

    public void Clear(bool inTenths)
    {
        widgetDisplay3.FadeTo(0, 0);
        objectDisplayHoriLines.Active = !inTenths;
        HideIcons();
    }

    /// <summary>Each charge covers a divisor. What goes beyond the dividend is red.</summary>
    public void Cover(DecimalQuotient asked, int charges)
    {
        foreach (var (i, cell) in cells.Index())
        {
            cell.Picture = i < asked.Dividend ? infected : healthy;
            var isCovered = i < asked.Divisor * charges;
            cell.Color = i >= asked.Dividend ? isCovered ? TooMuch : Empty
                : !isCovered ? Waiting : VirusArt.Charge(i / asked.Divisor);
        }
    }

    /// <summary>The cells of a charge hop together and get its number.</summary>
    public void Count(int charge, int divisor)
    {
        foreach (var icon in listDisplayIcon.Skip((charge - 1) * divisor).Take(divisor))
            icon.Object.Pop(1.6f);
        numbers.Show(charge, divisor);
    }

    /// <summary>Looks at one cell in each frame. Where nobody is, it stays as it is.</summary>
    public IEnumerator<Wait> RunIcons(Func<int, Inhabitant?> who)
    {
        for (var i = 0; i < listDisplayIcon.Length; i++)
        {
            if (who(i) is { } inhabitant)
            {
                listDisplayIcon[i].Picture = VirusArt.Chip(inhabitant);
                listDisplayIcon[i].Object.Show();
                listDisplayIcon[i].Object.Pop(1.4f);
            }
            yield return Wait.Frame;
        }
    }

    public void TurnOff()
    {
        HideIcons();
        widgetDisplay3.FadeTo(0, 0.3f);
    }

    private void HideIcons()
    {
        foreach (var icon in listDisplayIcon)
            icon.Object.Hide();
        numbers.Clear();
    }
}
