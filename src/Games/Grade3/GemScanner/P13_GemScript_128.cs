using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GemScanner;

/// <summary>A gem on the scanner's glass: the dark stone, over it the pieces that glow, and its two numbers.</summary>
public sealed class P13_GemScript_128 : Behaviour
{
    public const string Trembling = "Tremble";

    public const int Size = 252;

    /// <summary>The stone alone, which trembles and breaks.</summary>
    public Sprite stone;

    /// <summary>All that the scanner tells about it: glow and numbers.</summary>
    public Widget mainParent;
    public Sprite pieces;
    public Label upperDisplayLabelClass, lowerDisplayLabelClass;

    /// <summary>The plus, minus or equals sign before the gem, in a sum.</summary>
    public Label? sign;

    private Label? questionMarkLabelClass;
    private bool countsDark;

    /// <summary>The parts of each piece.</summary>
    private int cuts = 1;

    public void SetUpQuestionGem(Gem gem, bool countsDark)
    {
        (this.countsDark, cuts) = (countsDark, 1);
        stone.Picture = GemArt.Dark(gem.Shape, Size, isCounted: countsDark);
        stone.Object.Show();
        pieces.Object.Show();
        mainParent.Object.Show();
        stone.Object.Get<Animator>().Play("Idle");
        Light(gem);
        if (countsDark && gem is { IsAsked: true, Part: 0 })
            pieces.Picture = GemArt.Unknown(gem.Shape, Size);
        (upperDisplayLabelClass.Text, upperDisplayLabelClass.Color) = (gem.Upper, Color.White);
        // Its part has the colour of the pieces that it counts.
        (lowerDisplayLabelClass.Text, lowerDisplayLabelClass.Color) =
            (gem.Lower, countsDark ? GemArt.OfDark : GemArt.TintOf(gem.Shape).Upper);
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

    /// <summary>Gives it another shape, with each piece cut into so many parts.</summary>
    public void Recut(Gem gem, int cuts)
    {
        this.cuts = cuts;
        stone.Picture = GemArt.Dark(gem.Shape, Size, countsDark, cuts);
        Fill(gem);
        if (!countsDark && questionMarkLabelClass != lowerDisplayLabelClass)
            lowerDisplayLabelClass.Color = GemArt.TintOf(gem.Shape).Upper;
    }

    public void ShowNumbers(Gem gem) => (upperDisplayLabelClass.Text, lowerDisplayLabelClass.Text) = (gem.Upper, gem.Lower);

    /// <summary>What the child sets takes the place of the "?", until it is known to be wrong.</summary>
    public void Try(Gem gem) => questionMarkLabelClass?.Text = questionMarkLabelClass == upperDisplayLabelClass ? gem.Upper : gem.Lower;

    /// <summary>Shows exactly the part that the child has set, even if that is no whole number of pieces.</summary>
    public void Fill(Gem gem) => Light(gem, countsDark ? gem.Pieces - gem.Filled : gem.Filled);

    private void Light(Gem gem) => Light(gem, gem.Glowing(countsDark));

    private void Light(Gem gem, float glowing)
    {
        pieces.Picture = GemArt.Glowing(gem.Shape, glowing, Size, cuts);
        pieces.Alpha = 1;
    }
}
