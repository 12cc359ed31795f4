using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GemScanner;

/// <summary>A gem on the scanner's glass: the dark stone, over it the pieces that glow, and its two numbers.</summary>
public sealed class P13_GemScript_128 : Behaviour
{
    public const string Trembling = "Tremble";

    public const int Size = 236;

    private static readonly Color Found = 0x8DF27E, Plain = 0xFFFFFF;

    /// <summary>The stone alone, which trembles and breaks.</summary>
    public Sprite stone;

    /// <summary>All that the scanner tells about it: glow and numbers.</summary>
    public Widget mainParent;
    public Sprite pieces;
    public Label upperDisplayLabelClass, lowerDisplayLabelClass;

    private Label? questionMarkLabelClass;
    private bool countsDark;

    public void SetUpQuestionGem(Gem gem, bool countsDark)
    {
        this.countsDark = countsDark;
        stone.Picture = GemArt.Dark(gem.Shape, Size);
        stone.Object.Show();
        pieces.Object.Show();
        mainParent.Object.Show();
        stone.Object.Get<Animator>().Play("Idle");
        Light(gem);
        Write(upperDisplayLabelClass, gem.Upper);
        Write(lowerDisplayLabelClass, gem.Lower);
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
        if (questionMarkLabelClass is not { } label)
            return;
        label.Text = label == upperDisplayLabelClass ? solved.Upper : solved.Lower;
        label.Object.ColorTo(Found, 0.4f);
        label.Object.Pop();
    }

    private void Light(Gem gem)
    {
        pieces.Picture = GemArt.Glowing(gem.Shape, gem.Glowing(countsDark), Size);
        pieces.Alpha = 1;
    }

    private static void Write(Label label, string text)
    {
        label.Object.ColorTo(Plain, 0);
        (label.Text, label.Color) = (text, Plain);
    }
}
