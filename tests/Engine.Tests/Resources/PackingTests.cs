using Tolvik.Pack;

namespace Tolvik.Engine.Tests.Resources;

/// <summary>The lists of many games become one, and what they disagree on is named.</summary>
public sealed class PackingTests : IDisposable
{
    private readonly string content = Directory.CreateTempSubdirectory("tolvik-packing-").FullName;
    private readonly List<string> mistakes = [];
    private readonly Lists lists;

    public PackingTests() => lists = new(content, Complain);

    public void Dispose() => Directory.Delete(content, recursive: true);

    [Fact]
    public void A_name_may_stand_twice_only_if_it_means_the_same()
    {
        Put("sounds/Bakery.txt", "# Ovens\n\nding   0.5  bell C5\npop 0.5 wood C5\n");
        Put("sounds/Circus.txt", "ding 0.5 bell C5\r\npop 0.9 tom C3\r\nroar 1 brass E2");
        Assert.Equal(["ding", "pop", "roar"], lists.Lines("sounds").Select(entry => entry.Name));
        Assert.Matches("^sounds/Circus.txt: \"pop\" .* content/sounds/Bakery.txt", Assert.Single(mistakes));
    }

    [Theory]
    [InlineData("Circus.json", """{ "Add": "相加", "Add##recipe": "加入" }""", null)]
    [InlineData("Circus.json", """{ "Add": "加入" }""", "two meanings")]
    [InlineData("Circus.json", """{ "Go": "走", "Go": "出发" }""", "two meanings")]
    [InlineData("Circus.json", """{ "Go": "走" "Stop": "停" }""", "no table")]
    [InlineData("Circus.json", """{ "Go": 5 }""", "no table")]
    [InlineData("Circus.txt", "Go 走", ".json")]
    public void A_mistake_in_one_table_is_named_and_the_others_are_kept(string file, string table, string? mistake)
    {
        Put("terms/Bakery.json", """{ "Add": "相加" }""");
        Put("terms/" + file, table);
        Assert.Contains(new Entry("terms/Bakery.json", "Add", "相加"), lists.Pairs("terms"));
        if (mistake is null)
            Assert.Empty(mistakes);
        else
            Assert.Matches($"^terms/{file}: .*{mistake}", Assert.Single(mistakes));
    }

    [Theory]
    [InlineData("us/Solid.ogg", "SPOKEN=<A cube oid.>", false)]
    [InlineData("us/Solid.ogg", "SPOKEN=<A cube.>", true)]
    [InlineData("us/Solid.ogg", "a recording", false)]
    [InlineData("us/Solid.wav", "a recording", false)]
    [InlineData("us/Other.ogg", "SPOKEN=<A cube oid.>", true)]
    public void A_line_is_to_be_spoken_when_it_is_new_or_changed_but_never_over_a_recording(string clip, string holds, bool isMissing)
    {
        Put("voice/respelled/Common.txt", "cuboid cube oid");
        Put("voice/en-us/Bakery.txt", "us/Solid A cuboid.");
        Put("VoiceOver/" + clip, holds);
        Assert.Equal(isMissing ? 1 : 0, SpokenLines.Missing(content, lists).Count);
    }

    [Theory]
    [InlineData("Now add 374 and 1,000. Is it 2.05?", "Now add three hundred seventy four and one thousand. Is it two point zero five?")]
    [InlineData("Level 3: 12 cuboids, 845000 ones", "Level three: twelve cube oids, eight hundred forty five thousand ones")]
    [InlineData("A robot finds the answer for the one in A.", "A robot finds thee answer for the one in Ay.")]
    [InlineData("Eat 3/4 of it.", null)]
    [InlineData("It costs $0.75.", null)]
    [InlineData("It is 1:30.", null)]
    [InlineData("It is 5 cm long.", null)]
    [InlineData("10 - 3", null)]
    [InlineData("-3 apples", null)]
    public void A_line_is_written_as_the_voice_must_read_it_or_refused(string line, string? read)
    {
        var words = Reading.Of(line, new Dictionary<string, string> { ["cuboids"] = "cube oids" });
        Assert.Equal(read is not null, Reading.IsClear(words));
        Assert.Equal(read ?? words, words);
    }

    [Theory]
    [InlineData("notes.txt", false)]
    [InlineData("Notes.json", false)]
    [InlineData("notes.bin", true)]
    public void Of_two_files_that_the_game_would_call_alike_the_second_is_refused(string second, bool isPacked)
    {
        var packed = Path.Combine(content, "packed");
        var output = new Output(packed, mistakes.Add);
        output.Make("notes.txt", "first", () => [1]);
        output.Make(second, "second", () => [2]);
        output.Finish(complete: true);
        Assert.Equal([1], File.ReadAllBytes(Path.Combine(packed, "notes.txt")));
        Assert.Equal(isPacked ? 0 : 1, mistakes.Count);
        Assert.Equal(isPacked ? 2 : 1, ContentIndex.Read(packed, Assert.Fail).In("").Count());
    }

    private void Complain(string file, string mistake) => mistakes.Add($"{file}: {mistake}");

    private void Put(string file, string text)
    {
        var path = Path.Combine(content, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
