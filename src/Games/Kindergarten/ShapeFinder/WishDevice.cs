using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapeFinder;

/// <summary>The screen above the house: one wish, with a sign in place of the shape's name, or the buttons that end a search.</summary>
public sealed class WishDevice : Behaviour
{
    private const float TurnTime = 0.12f, UpperLineY = 40, Gap = 16, OpenTab = 1.16f;

    public SceneObject wishGroup, device_Buttons;
    public Label head, tail;
    public Sprite device_Shape;
    public SceneObject[] tabs = [];

    /// <summary>The words before the sign and after it, in the order of the child's language.</summary>
    public static (string Head, string Tail) WordsOf(Wish wish)
    {
        static string L(string term) => GameSetting.GetLocalizedString(term);
        var sentence = wish is { Word: { } word, Landmark: { } landmark }
            ? L("Find the (a) object (b) the (c)").Replace("(b)", L(word)).Replace("(c)", L(landmark))
            : L("Find the (a)");
        var pieces = sentence.Split("(a)", StringSplitOptions.TrimEntries);
        return (pieces[0], pieces.ElementAtOrDefault(1) ?? "");
    }

    public IEnumerator<Wait> ShowWish(Wish wish, int part)
    {
        yield return Wait.For(Clear());
        Object.FadeTo(1, TurnTime);
        tabs[part].SwellTo(new(OpenTab));
        (head.Text, tail.Text) = WordsOf(wish);
        device_Shape.Picture = wish.Shape is { } shape ? ThingArt.Sign(shape) : null;
        var (y, size) = tail.Text.Length > 0 ? (UpperLineY, 0.56f) : (4, 0.9f);
        head.At(-(device_Shape.Width * size + Gap) / 2, y);
        device_Shape.Scaled(size).At((head.Width + Gap) / 2, y);
        yield return TurnIn(wishGroup);
    }

    public IEnumerator<Wait> ShowButtons()
    {
        yield return Wait.For(Clear());
        yield return TurnIn(device_Buttons);
    }

    /// <summary>It is out of sight while it has nothing to show.</summary>
    public IEnumerator<Wait> Leave()
    {
        Object.FadeTo(0, TurnTime);
        return Clear();
    }

    private IEnumerator<Wait> Clear()
    {
        foreach (var tab in tabs)
            tab.SwellTo(Vector3.One);
        foreach (var page in new[] { wishGroup, device_Buttons }.Where(page => page.Active))
        {
            yield return page.ScaleTo(0, TurnTime);
            page.Hide();
        }
    }

    private static Tween TurnIn(SceneObject page)
    {
        page.LocalScale = default;
        page.Show();
        return page.ScaleTo(1, TurnTime);
    }
}
