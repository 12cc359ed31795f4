using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.CakeEaters;

/// <summary>A cake of equal slices, one on the other. All but the lowest are stolen, and leave their ghosts behind.</summary>
public sealed class Cake : Behaviour
{
    public const float Height = 420;

    private const float Away = -900, SnatchTime = 0.15f;

    /// <summary>The lowest first. The lowest leaves no ghost.</summary>
    public Sprite[] slices = [], ghosts = [];

    /// <summary>The lines that cut each slice into shares.</summary>
    public Sprite[] lines = [];

    /// <summary>What the slice that is left is cut into; the last one is what nobody gets.</summary>
    public Sprite[] pieces = [];
    public SceneObject stealhand;

    private int count = 2;

    public bool ShowsLines => lines[0].Object.Active;

    private float SliceHeight => Height / count;

    public void Bake(int count)
    {
        this.count = count;
        ShowLines(1);
        foreach (var piece in pieces)
            piece.Object.Hide();
        foreach (var (i, slice) in slices.Index())
        {
            slice.Object.Active = i < count;
            Lay(slice, CakeArt.Slice(SliceHeight), i * SliceHeight, SliceHeight);
        }
        foreach (var ghost in ghosts)
            ghost.Object.Hide();
    }

    public void SlideIn(float seconds)
    {
        Object.MoveTo(Away, Object.Y, 0);
        Object.Show();
        Object.MoveTo(EatersScene.CakeX, Object.Y, seconds, Ease.Out);
    }

    /// <summary>From the top down, so that no slice hangs in the air.</summary>
    public IEnumerator<Wait> RunTheft()
    {
        ShowGhosts();
        for (var i = count - 1; i > 0; i--)
        {
            var (slice, y) = (slices[i].Object, slices[i].Object.Y);
            stealhand.MoveTo(Away, y, 0);
            stealhand.Show();
            yield return stealhand.MoveTo(0, y, SnatchTime);
            Feel.Hear("whoosh");
            stealhand.MoveTo(Away, y, SnatchTime);
            yield return slice.MoveTo(Away, y, SnatchTime);
            slice.Hide();
        }
        stealhand.Hide();
    }

    /// <summary>Only one slice is left, without a theft to be seen.</summary>
    public void ShowLast()
    {
        ShowGhosts();
        foreach (var slice in slices[1..])
            slice.Object.Hide();
    }

    /// <param name="parts">Each slice is cut into so many; 1 takes the lines away.</param>
    public void ShowLines(int parts)
    {
        foreach (var (i, line) in lines.Index())
        {
            line.Object.Active = parts > 1 && i < count;
            if (line.Object.Active)
                Lay(line, CakeArt.Lines(SliceHeight, parts), i * SliceHeight, SliceHeight);
        }
    }

    /// <summary>Cuts the slice that is left. What is over stays at the bottom.</summary>
    /// <param name="piece">The part of the slice that each piece is.</param>
    public IEnumerable<Sprite> Cut(int number, Fraction piece)
    {
        var (height, over) = (SliceHeight * (float)piece, SliceHeight * (float)(1 - piece * number));
        slices[0].Object.Hide();
        var rest = pieces[^1];
        rest.Object.Active = over > 0;
        if (over > 0)
            Lay(rest, CakeArt.Slice(over), 0, over);
        foreach (var (i, cut) in pieces[..number].Index())
        {
            cut.Object.Show();
            Lay(cut, CakeArt.Slice(height), over + i * height, height);
        }
        return pieces[..number];
    }

    /// <summary>Marks one of so many parts of the whole cake on the slice that is left. Nobody can get more than that slice.</summary>
    public void LightShare(int parts)
    {
        var height = Math.Min(SliceHeight, Height / parts);
        pieces[0].Object.Active = parts > 1;
        Lay(pieces[0], CakeArt.Slice(height, isLit: true), SliceHeight - height, height);
    }

    private void ShowGhosts()
    {
        foreach (var (i, ghost) in ghosts.Index())
        {
            ghost.Object.Active = i + 1 < count;
            Lay(ghost, CakeArt.Ghost(SliceHeight, isDark: i % 2 == 0), (i + 1) * SliceHeight, SliceHeight);
        }
    }

    private static void Lay(Sprite sprite, Picture picture, float bottom, float height)
    {
        sprite.Become(picture);
        sprite.At(0, bottom + height / 2).Scaled(1);
    }
}
