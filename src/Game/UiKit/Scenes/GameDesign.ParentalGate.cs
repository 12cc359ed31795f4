using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

public abstract partial class GameDesign
{
    /// <summary>
    /// The sum that a grown-up solves before the game opens a page or speaks for the family. Whoever judges the answer gets
    /// the parts.
    /// </summary>
    protected ParentalGatePanel ParentalGate(string name, int depth)
    {
        var panel = Panel(name, depth);
        using var _ = Inside(panel);
        Veil();
        using var __ = Inside(Sheet("Sheet", 0, 0, 940, 1060, Tint.Teal));
        Sprite("Badge", Look.Round(Icon.Lock, Tint.Teal).Up(220, 220), 0, 490);
        Text("Title", "For grown-ups", 0, 300, Letters.Heading, 760);
        var question = Text("Question", "", 0, 150, Letters.Body, 760, 150);
        var answer = InputField("Answer", 0, -30, "0", 500, 130);
        var confirm = Button("Confirm", 0, -340, Look.Go, "OK", 420, 160);
        var close = IconButton("Close", 420, 480, Icon.Close, 120, Tint.Red);
        var notice = Panel("Wrong answer", depth + 1, 0, -175);
        using (Inside(notice))
            Text("Text", "That is not the answer. Here is another sum.", 0, 0, Letters.Body with { Size = 42, Color = Tint.Red.Lower }, 800);
        return new(panel, question, answer, confirm, close, notice.Hidden());
    }
}

public sealed record ParentalGatePanel(Panel Panel, Label Question, InputField Answer, Button Confirm, Button Close, Panel WrongAnswer);
