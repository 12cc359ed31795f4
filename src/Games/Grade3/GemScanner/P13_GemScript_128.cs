using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GemScanner;

/// <summary>A gem on the scanner's glass: the dark stone, over it the pieces that glow, and its two numbers.</summary>
public sealed class P13_GemScript_128 : Behaviour
{
    public const string Trembling = "Tremble";

    public const int Size = 252;

    private const int SmallSize = 112;

    /// <summary>Seconds that parts need from one gem to another.</summary>
    private const float Flight = 0.5f, LongFlight = 0.6f;

    /// <summary>The stone alone, which trembles and breaks.</summary>
    public Sprite stone;

    /// <summary>All that the scanner tells about it: glow and numbers.</summary>
    public Widget mainParent;
    public Sprite pieces;
    public Label upperDisplayLabelClass, lowerDisplayLabelClass;

    /// <summary>Between the two numbers, in a sum.</summary>
    public Sprite? bar;

    /// <summary>In place of a part that isn't told: the same gem, small, below an arrow to the large one, where it can be counted.</summary>
    public Sprite? count;

    /// <summary>The plus, minus or equals sign before the gem, in a sum.</summary>
    public Label? sign;

    /// <summary>Lies behind all gems where the dark parts count, so that they are plain to see.</summary>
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
            countsDark ? (GemArt.Outline, GemArt.Counted) : (Color.White, GemArt.TintOf(gem.Shape).Upper);
        bar?.Color = upperDisplayLabelClass.Color;
        sign?.Color = GemArt.Sign(countsDark);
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
        if (gem.IsUncounted)
            count?.Become(GemArt.Whole(gem, SmallSize, countsDark));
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

    /// <summary>Parts of this gem fly into the one that holds them all, and stay there.</summary>
    /// <param name="from">Where they lie in that one, in sides.</param>
    public void MoveInto(P13_GemScript_128 all, Gem gem, float from) => Send(Loose(gem, from), this, all, Flight);

    /// <summary>The parts of this gem are taken out of the first one, which keeps their outlines.</summary>
    public void TakeFrom(P13_GemScript_128 first, Gem gem, float from)
    {
        gap!.Picture = GemArt.Gap(gem.Shape, from, from + gem.Filled, Size, gem.Whole, countsDark);
        gap.Object.LocalPosition = PlaceOf(first);
        gap.Object.Show();
        Send(Loose(gem, from), first, this, Flight, () => Object.Pop());
    }

    /// <summary>What is left of the first gem glides onto this one, which shows the same in the same place.</summary>
    public void Match(P13_GemScript_128 first, Gem gem, float from) =>
        Send(Loose(gem, from), first, this, LongFlight, () => Object.Pop());

    /// <summary>This gem leaves its place, and its parts fly into another one, which then shows both.</summary>
    public void JoinInto(P13_GemScript_128 other, Gem gem, Gem both)
    {
        Object.Hide();
        sign?.Object.Hide();
        other.sign?.Object.Hide();
        var parts = gem.Part > gem.Whole ? GemArt.Whole(gem, Size, countsDark) : Loose(gem, countsDark ? gem.Pieces - gem.Filled : 0);
        Send(parts, this, other, Flight, () =>
        {
            other.Object.Show();
            other.Fill(both);
            other.ShowNumbers(both);
            other.Object.Pop();
        });
    }

    private Picture Loose(Gem gem, float from) => GemArt.Loose(gem.Shape, from, from + gem.Filled, Size, gem.Whole, countsDark);

    /// <param name="landed">What follows when the parts are there and gone. Without it they stay.</param>
    private void Send(Picture parts, P13_GemScript_128 start, P13_GemScript_128 end, float seconds, Action? landed = null)
    {
        loose!.Picture = parts;
        loose.Object.LocalPosition = PlaceOf(start);
        loose.Object.Show();
        loose.Object.MoveTo(PlaceOf(end), seconds, Ease.InOut);
        if (landed is not null)
            After(seconds, () =>
            {
                loose.Object.Hide();
                landed();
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
