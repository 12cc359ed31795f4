namespace Tolvik.Engine.Tests;

public class TextLayoutTests
{
    private static readonly TextStyle Style = new() { Size = 50 };

    [Theory]
    [InlineData("one two three", "three", "one |two |three")]
    [InlineData("one\ntwo", "three", "one\n|two")]
    [InlineData("a  b", "a  b", "a  b")]
    [InlineData("mmmmmmmm", "mmm", "mmm|mmm|mm")]
    [InlineData("数学游戏很好玩，对吧", "数学游", "数学游|戏很好|玩，对|吧")]
    [InlineData("", "", "")]
    public void Breaks_lines_where_a_reader_expects_it(string text, string widest, string lines)
    {
        var width = TextLayout.Of(widest, Style).Width + 1;
        var layout = TextLayout.Of(text, Style, width);
        var found = layout.Lines.Select((line, i) =>
        {
            var start = line.First < line.End ? layout.Letters[line.First].Start : 0;
            var end = i + 1 < layout.LineCount ? layout.Letters[layout.Lines[i + 1].First].Start : text.Length;
            return text[start..end];
        });
        Assert.Equal(lines, string.Join('|', found));
        Assert.True(layout.Width <= width);
    }

    [Theory]
    [InlineData("太棒了火箭又能飞了", "太棒了火箭又能飞", "太棒了火箭|又能飞了")]
    [InlineData("先读题目再选。然后点它", "先读题目再选。然后", "先读题目再选。|然后点它")]
    [InlineData("说得对点对，说得不对点错", "说得对点对，说得不", "说得对点对，|说得不对点错")]
    [InlineData("一\n二", "一二", "一|二")]
    [InlineData("one two three", "one two", "one two|three")]
    public void Centred_Chinese_leaves_no_sign_alone_on_its_last_line(string text, string widest, string lines)
    {
        var layout = TextLayout.Of(text, Style, TextLayout.Of(widest, Style).Width + 1).Evened();
        Assert.Equal(lines, string.Join('|', layout.Lines.Select(line => text[layout.Letters[line.First].Start..(layout.Letters[line.End - 1].Start + 1)].Trim())));
    }

    [Fact]
    public void Size_is_that_of_the_lines_and_grows_with_the_letters()
    {
        var one = TextLayout.Of("27 + 5", Style);
        var large = TextLayout.Of("27 + 5", Style with { Size = 100 });
        Assert.Equal(one.Width * 2, large.Width, 0.01f);
        Assert.Equal(one.Height * 2, TextLayout.Of("27 + 5\n= 32", Style).Height, 0.01f);
        Assert.Equal(one.Width, TextLayout.Of("27 +", Style).Width + TextLayout.Of(" 5", Style).Width, 0.01f);
    }

    [Fact]
    public void Fit_lowers_the_size_until_all_words_stand_whole_in_the_box()
    {
        var layout = TextLayout.Fit("How many apples are there altogether?", Style with { Size = 120 }, 400, 200);
        Assert.True(layout is { IsWhole: true, BrokeWord: false, Width: <= 400, Height: <= 200 and > 130 });
        Assert.Equal(50, TextLayout.Fit("4", Style, 400, 200).Style.Size);
    }

    [Fact]
    public void Cut_text_says_so()
    {
        var layout = TextLayout.Of("one two three four", Style, TextLayout.Of("three", Style).Width + 2, maxLines: 2);
        Assert.Equal(2, layout.LineCount);
        Assert.False(layout.IsWhole);
    }

    [Fact]
    public void Signs_in_brackets_colour_letters_and_take_no_room()
    {
        var plain = TextLayout.Of("3 red [x]", Style);
        var marked = TextLayout.Of("3 [FF0000]red[-] [x]", Style);
        Assert.Equal(plain.Width, marked.Width, 0.01f);
        Assert.Equal([null, Color.Red, Color.Red, Color.Red, null], Enumerable.Range(1, 5).Select(i => marked.InkOf(i).Color));
        var struck = TextLayout.Of($"3 {Color.Red.StrikeOut("red")} [x]", Style);
        Assert.Equal((plain.Width, Color.Red, null), (struck.Width, struck.InkOf(2).Stroke, struck.InkOf(5).Stroke));
        Assert.True(TextLayout.Of("3 [FF0000]red[-]", Style with { Markup = false }).Width > plain.Width);
        Assert.Equal([Tint.Pink.Lower, Tint.Pink.Ink], new[] { Color.White, Color.Black }
            .Select(color => TextLayout.Of("[pink]?[-]", Style with { Color = color }).InkOf(0).Color));
        Assert.True(TextLayout.Of("cm[sup]2[/sup]", Style).Width < TextLayout.Of("cm2", Style).Width);
    }

    [Fact]
    public void A_fraction_is_one_tall_letter_as_wide_as_its_wider_term()
    {
        var (plain, stacked) = (TextLayout.Of("100", Style), TextLayout.Of("[frac]1[over]100[/frac]", Style, maxWidth: 10));
        Assert.Equal((1, TextLayout.Of("[frac]100[over]1[/frac]", Style).Width), (stacked.LineCount, stacked.Width));
        Assert.InRange(stacked.Height / plain.Height, 1.3f, 1.7f);
        Assert.Equal(plain.Height, TextLayout.Of("[frac]1[/frac][over]", Style).Height);
    }

    [Theory]
    [InlineData('≤'), InlineData('√'), InlineData('π'), InlineData('Ж'), InlineData('7')]
    public void Every_sign_the_game_writes_has_a_letter(char sign) => Assert.NotEqual(0, Font.Default.Find(sign, 600).Glyph);

    [Fact]
    public void A_typeface_added_later_writes_what_the_first_ones_lack()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        using (var stream = typeof(Font).Assembly.GetManifestResourceStream("OpenSans-Bold.ttf")!)
        using (var file = File.Create(Path.Combine(folder, "Good-Bold.ttf")))
            stream.CopyTo(file);
        File.WriteAllText(Path.Combine(folder, "Broken-Regular.ttf"), "no letters");
        var font = new Font("test");
        font.Add(folder, "Broken");
        font.Add(folder, "Missing");
        Assert.Equal(Font.Default.Main(400), font.Find('≤', 400).Face);
        font.Add(folder, "Good");
        Assert.Equal(font.Main(400), font.Find('≤', 400).Face);
        Assert.NotEqual(Font.Default.Main(400), font.Main(400));
        Directory.Delete(folder, recursive: true);
    }
}
