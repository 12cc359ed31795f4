using Tolvik.Engine;
using Tolvik.Games.Shared;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.House;

/// <summary>Sums as games write them: in one label or in many, solved, marked or hidden.</summary>
[Scene("Test.Sums")]
public sealed class SumsScene : SceneDesign
{
    private static readonly TextStyle Digits = new() { Size = 60 };

    protected override void Build()
    {
        Row(800, "3+4=", "8");
        Row(700, "8", "+", "2", "=", "10", "-", "9", "=", "1");
        Row(600, "1 3/4", ">", "1/2");
        Row(500, "12,000 != 5");
        Row(400, "So 2 + 2 is: 2+2=4!");
        Row(300, "5+5=10    10-9=1");
        Row(200, "Mean of 2, 4 = 3");
        Row(100, "x+1=3");
        Row(0, "2+", "?", "=5");
        Row(-700, "4=4", "-3=-3");
        Label("in lines", "4\n+ 5\n= 10", -100, -120, Digits);
        Label("sign", ">", 0, -120, Digits);
        Label("other side", "9", 60, -120, Digits);

        Row(-300, "7=7");
        Row(-400, Tint.Red.Lower.StrikeOut("3+3=7"));
        Row(-500, "5<4");
        Sprite("stroke", Look.Rounded(12, 90, 6), 0, -500).Turned(-35);
        Row(-600, "6+6=13");
        Sprite("card", Look.Card(700, 90), 0, -600);
    }

    /// <summary>Side by side, around the middle.</summary>
    private void Row(float y, params string[] texts)
    {
        var labels = texts.Select(text => Label("sum", text.Contains("[s=") ? text : Sums.Write(text), 0, y, Digits)).ToArray();
        var x = -labels.Sum(label => label.Width) / 2f;
        foreach (var label in labels)
        {
            label.At(x + label.Width / 2f, y);
            x += label.Width;
        }
    }
}

public class ProofWatchTests
{
    [Fact]
    public void Statements_are_read_as_they_stand_and_what_is_marked_or_hidden_is_none()
    {
        using var stage = new PlayStage().Open("Test.Sums");
        string[] expected =
        [
            "3 + 4 = 8 (false)", "8 + 2 = 10 − 9 (false)", "10 − 9 = 1", "1 3/4 > 1/2", "12000 ≠ 5", "2 + 2 = 4", "5 + 5 = 10", "10 − 9 = 1",
            "4 + 5 = 10 (false)", "10 > 9", "4 = 4", "−3 = −3", "7 = 7",
        ];
        var read = SeenRow.On(stage.Game).SelectMany(row => ProofWatch.Judge(row.Text));
        Assert.Equal(expected.Order(), read.Select(each => each.Text + (each.IsTrue ? "" : " (false)")).Order());
    }
}
