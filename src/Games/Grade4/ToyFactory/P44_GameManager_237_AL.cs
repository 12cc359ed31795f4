namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>The same with measures.</summary>
public sealed class P44_GameManager_237_AL : P44_GameManager_231_AL
{
    protected override float ShowTime => LongShow;

    protected override string RowText(ToyPart left, ToyPart right) => $"{left}={right}";

    /// <summary>Its unit is the column's, also in a row that is turned round.</summary>
    protected override ToyPart Nothing(ToyPlace place) => machine.Layout.Table.Base[place.IsRight] with { Amount = 0 };
}
