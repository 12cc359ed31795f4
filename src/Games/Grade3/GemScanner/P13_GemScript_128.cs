using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GemScanner;

/// <summary>A gem on the scanner's glass: the dark stone, over it the pieces that glow, and its two numbers.</summary>
public sealed class P13_GemScript_128 : Behaviour
{
    public const string Trembling = "Tremble";

    public const int Size = 252;

    /// <summary>Seconds that parts need from one gem to another.</summary>
    private const float Flight = 0.5f;

    /// <summary>The stone alone, which trembles and breaks.</summary>
    public Sprite stone;

    /// <summary>All that the scanner tells about it: glow and numbers.</summary>
    public Widget mainParent;
    public Sprite pieces;
    public Label upperDisplayLabelClass, lowerDisplayLabelClass;

    /// <summary>In place of a part that isn't told: count it, and an arrow to the gem.</summary>
    public Label? count;
    public Sprite? arrow;

    /// <summary>The plus, minus or equals sign before the gem, in a sum.</summary>
    public Label? sign;

    /// <summary>Lies behind the gem where the dark parts count, so that they are plain to see.</summary>
    public Sprite lamp;

    /// <summary>Lies on a gem whose part is still to be found.</summary>
    public Label mark;

    /// <summary>The parts of this gem on their way into a sum or out of the first gem, and the gap that they leave there.</summary>
    public Sprite? loose, gap;

    /// <summary>
    /// It is cut into all its parts, so a gem of 12 parts shows 12. Otherwise the child finds out what a piece counts for.
    /// </summary>
    public bool showsParts;

    private Label? questionMarkLabelClass;
    private bool countsDark;

    public void SetUpQuestionGem(Gem gem, bool countsDark)
    {
        this.countsDark = countsDark;
        Object.Show();
        sign?.Object.Show();
        ShowStone(gem);
        stone.Object.Show();
        pieces.Object.Show();
        mainParent.Object.Show();
        lamp.Object.Active = countsDark;
        loose?.Object.Hide();
        gap?.Object.Hide();
        stone.Object.Get<Animator>().Play("Idle");
        Light(gem);
        ShowNumbers(gem);
        // Its part has the colour of the pieces that it counts.
        (upperDisplayLabelClass.Color, lowerDisplayLabelClass.Color) =
            (Color.White, countsDark ? GemArt.OfDark : GemArt.TintOf(gem.Shape).Upper);
        count?.Color = lowerDisplayLabelClass.Color;
        arrow?.Color = lowerDisplayLabelClass.Color;
        questionMarkLabelClass = gem.Upper == Gem.Unknown ? upperDisplayLabelClass
            : gem.Lower == Gem.Unknown ? lowerDisplayLabelClass
            : null;
        questionMarkLabelClass?.Color = Tint.Orange.Lower;
    }

    public Tween PlayQuestionGemParentTAlpha(float finalAlpha) => mainParent.Object.FadeTo(finalAlpha, 1, Ease.BounceIn);

    public Tween PlayQuestionGemTAlpha() => pieces.Object.FadeTo(0, 0.5f, Ease.Out);

    public void OnOffDisplayGemTPosition(bool isOn) => stone.Object.Get<Animator>().Play(isOn ? Trembling : "Idle");

    /// <summary>Its number takes the place of the "?", and its picture becomes whole.</summary>
    public void PlayShowAnswerTColor(Gem solved)
    {
        Light(solved);
        Try(solved);
        questionMarkLabelClass?.Object.Pop();
    }

    /// <summary>Makes another gem of it.</summary>
    public void Recut(Gem gem)
    {
        Fill(gem);
        ShowNumbers(gem);
        if (!countsDark && questionMarkLabelClass != lowerDisplayLabelClass)
            lowerDisplayLabelClass.Color = GemArt.TintOf(gem.Shape).Upper;
    }

    public void ShowNumbers(Gem gem)
    {
        (upperDisplayLabelClass.Text, lowerDisplayLabelClass.Text) = (gem.Upper, gem.Lower);
        count?.Object.Active = gem.IsUncounted;
    }

    /// <summary>What the child sets takes the place of the "?", until it is known to be wrong.</summary>
    public void Try(Gem gem) => questionMarkLabelClass?.Text = questionMarkLabelClass == upperDisplayLabelClass ? gem.Upper : gem.Lower;

    /// <summary>Shows exactly the part that the child has set, even if that is no whole number of pieces, or more than one gem.</summary>
    public void Fill(Gem gem)
    {
        ShowStone(gem);
        Light(gem, countsDark ? gem.Pieces - gem.Filled : gem.Filled);
        var isUnknown = gem is { IsAsked: true, Part: 0 };
        mark.Object.Active = isUnknown;
        if (isUnknown)
            stone.Picture = GemArt.Unknown(gem.Shape, Size, countsDark);
        else if (gem.Part > gem.Whole)
            stone.Picture = GemArt.Whole(gem, Size, countsDark);
        else
            return;
        pieces.Alpha = 0;
    }

    /// <summary>Parts of this gem move between it and the gem that holds them all.</summary>
    /// <param name="from">Where they lie in that one, in sides.</param>
    /// <param name="comesIn">They come into it. Otherwise they leave it.</param>
    public void MoveParts(Gem gem, float from, P13_GemScript_128 all, bool comesIn)
    {
        if (loose is null || gap is null)
            return;
        var (here, there) = (PlaceOf(this), PlaceOf(all));
        loose.Picture = GemArt.Loose(gem.Shape, from, from + gem.Filled, Size, gem.Whole, countsDark);
        loose.Object.LocalPosition = comesIn ? here : there;
        loose.Object.Show();
        loose.Object.MoveTo(comesIn ? there : here, Flight, Ease.InOut);
        if (comesIn)
            return;
        gap.Picture = GemArt.Gap(gem.Shape, from, from + gem.Filled, Size, gem.Whole, countsDark);
        gap.Object.LocalPosition = there;
        gap.Object.Show();
        After(Flight, () =>
        {
            loose.Object.Hide();
            Object.Pop();
        });
    }

    /// <summary>This gem leaves its place, and its parts fly into another one, which then shows both.</summary>
    public void JoinInto(P13_GemScript_128 other, Gem gem, Gem both)
    {
        if (loose is null)
            return;
        var filled = gem.Filled;
        loose.Picture = gem.Part > gem.Whole ? GemArt.Whole(gem, Size, countsDark)
            : countsDark ? GemArt.Loose(gem.Shape, gem.Pieces - filled, gem.Pieces, Size, gem.Whole, isDark: true)
            : GemArt.Loose(gem.Shape, 0, filled, Size, gem.Whole, isDark: false);
        loose.Object.LocalPosition = PlaceOf(this);
        loose.Object.Show();
        loose.Object.MoveTo(PlaceOf(other), Flight, Ease.InOut);
        Object.Hide();
        sign?.Object.Hide();
        other.sign?.Object.Hide();
        After(Flight, () =>
        {
            loose.Object.Hide();
            other.Object.Show();
            other.Fill(both);
            other.ShowNumbers(both);
            other.Object.Pop();
        });
    }

    private static Vector3 PlaceOf(P13_GemScript_128 view) => view.Object.LocalPosition + view.stone.Object.LocalPosition;

    private void ShowStone(Gem gem) => stone.Picture = GemArt.Dark(gem.Shape, Size, countsDark, PartsOf(gem));

    private int PartsOf(Gem gem) => showsParts ? gem.Whole : gem.Pieces;

    private void Light(Gem gem)
    {
        if (showsParts)
            Fill(gem);
        else
            Light(gem, gem.Glowing(countsDark));
    }

    private void Light(Gem gem, float glowing)
    {
        pieces.Picture = GemArt.Glowing(gem.Shape, glowing, Size, PartsOf(gem));
        pieces.Alpha = 1;
    }
}
