using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GemOrder;

/// <summary>A card with one number on it: as gems, digits or a word.</summary>
public sealed class P22_OptionScript_343 : Behaviour, IClicked
{
    public const string Rest = "Rest", Wobble = "Wobble", No = "No";

    public const int LabelY = 6;

    private const int DigitSize = 300, DottedDigitSize = 164, WordSize = 86, RaisedY = 106;

    /// <summary>Null for a card that is only shown.</summary>
    public FlashGame? game;

    public Animator body;
    public Sprite face;
    public SceneObject ring;
    public Label label;

    /// <summary>Below a word or digits: as many as the number.</summary>
    public Sprite dots;

    /// <summary>In the corner of a word without dots: says it.</summary>
    public Button? hear;

    /// <summary>The digits of a word or of gems, once they have been counted.</summary>
    public CountBadge badge;

    /// <summary>As many as a card can show.</summary>
    public Animator[] gems = [];

    /// <summary>Stars that fly when all four cards were right.</summary>
    public SceneObject? sparks;

    /// <summary>Of the card and its gems. It tells the place on the table, not the number.</summary>
    [NotCopied] public Tint Tint { get; private set; } = Tint.Pink;

    [NotCopied] public int Number { get; private set; }

    [NotCopied] public CardForm Form { get; private set; }

    [NotCopied] public bool IsSelected { get; private set; }

    public void OnClick() => game?.OnClickOption(this);

    public void SetUpOption(int number, CardForm form, bool hasDots)
    {
        (Number, Form) = (number, form);
        SetIsSelected(false);
        sparks?.Hide();
        badge.Number = 0;
        if (form == CardForm.Word)
            label.ShowTerm(WholeNumber.Words[number]);
        else
            label.Text = form == CardForm.Digits ? $"{number}" : "";
        ShowDots(hasDots);
        LayGems(form == CardForm.Objects ? number : 0);
    }

    public void Dress(Tint tint)
    {
        Tint = tint;
        face.Picture = FlashArt.Card(tint);
        foreach (var gem in gems)
            gem.Object.Get<Sprite>().Picture = FlashArt.Gem(tint);
    }

    /// <summary>Gems and words get their number in digits, words and digits their dots.</summary>
    public void TellNumber()
    {
        ShowDots(true);
        if (Form != CardForm.Digits)
            badge.Number = Number;
    }

    /// <summary>It isn't this card's turn.</summary>
    public void Refuse() => body.Play(No, 0);

    public void SetIsSelected(bool isSelected)
    {
        IsSelected = isSelected;
        ring.Active = isSelected;
        body.Play(isSelected ? Wobble : Rest);
        foreach (var gem in gems.Where(gem => gem.Object.Active))
            gem.Play(isSelected ? Wobble : Rest);
    }

    /// <summary>Gems are dots enough, and a large number has none.</summary>
    private void ShowDots(bool wanted)
    {
        var hasDots = wanted && Form != CardForm.Objects && Number <= FlashArt.MostDots;
        dots.Object.Active = hasDots;
        if (hasDots)
            dots.Become(FlashArt.Dots(Number, Tint));
        hear?.Object.Active = Form == CardForm.Word && !hasDots;
        label.Object.Y = hasDots ? RaisedY : LabelY;
        label.Style = label.Style with { Size = Form == CardForm.Word ? WordSize : hasDots ? DottedDigitSize : DigitSize };
    }

    /// <summary>All cards have gems of one size, since a child who is asked for the smallest looks at that too.</summary>
    private void LayGems(int count)
    {
        const int pitch = 104;
        var rows = count switch { > 8 => 3, > 3 => 2, _ => 1 };
        var inRow = Math.Max(1, (count + rows - 1) / rows);
        foreach (var (i, gem) in gems.Index())
        {
            gem.Object.Active = i < count;
            var (row, place) = (i / inRow, i % inRow);
            var length = Math.Min(inRow, count - row * inRow);
            gem.Object.LocalPosition = new((place - (length - 1) / 2f) * pitch, ((rows - 1) / 2f - row) * pitch, 0);
        }
    }
}
