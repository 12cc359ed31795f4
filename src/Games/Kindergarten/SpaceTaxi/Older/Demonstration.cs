using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>The oldest build's little film: a hand picks two cards and then Fly.</summary>
public sealed class Demonstration : Behaviour
{
    private const float Reaching = 1, Arrived = 1.3f, Looking = 2;
    private static readonly Color Pressed = 0x909090;

    public Label text;
    public SceneObject sheet, question, hand;
    public Sprite[] cards = [];
    public Sprite fly;

    public IEnumerator<Wait> Run()
    {
        sheet.Show();
        text.ShowTerm("Look at the question");
        yield return Wait.For(question.Pulse(1.3f, Looking));
        text.ShowTerm("Choose enough cards to make correct number");
        foreach (var card in cards)
            yield return Wait.For(RunPressing(card, rest: 1));
        text.ShowTerm("Click Fly");
        yield return Wait.For(RunPressing(fly, rest: Looking));
        sheet.Hide();
    }

    private IEnumerator<Wait> RunPressing(Sprite thing, float rest)
    {
        hand.MoveTo(hand.LocalPosition + thing.Object.Position - hand.Position, Reaching, Ease.InOut);
        yield return Arrived;
        thing.Color = Pressed;
        yield return rest;
    }
}
