using System.Net;

namespace Tolvik.Service.Tests;

public sealed class PrePostTests
{
    [Fact]
    public async Task The_pre_test_and_in_its_time_the_post_test_are_each_stored_once()
    {
        await using var test = await School.Open();
        test.Write(School.Classes.Replace("Tens and Ones", "十位 & ones"));
        var (mia, other) = (await test.Pupil(), await test.Pupil("Sam", "MOON45"));
        Assert.Equal("failed", await Post(mia, "posttest-1", "1"));
        foreach (var type in (string[])["pretest", "posttest"])
        {
            var waiting = (await mia.Map())["pre_post_test"]!;
            Assert.Equal(("1", "十位 & ones", type), (waiting.Text("grade"), waiting.Text("topic"), waiting.Text("type")));
            var questions = (await mia.Questions(waiting))["data"];
            Assert.Equal(["3 tens and 4 ones?||34|304"], questions.Rows("question", "sprite_id", "answer_choice_a", "answer_choice_d"));
            var key = questions![0]!.Text("question_type_id");
            Assert.Equal(("fail", "failed"), ((await other.Questions(waiting)).Status(), await Post(other, key, "1")));
            Assert.Equal(("success", "success"), (await Post(mia, key, "1"), await Post(mia, key, "0")));
            Assert.Null((await mia.Map())["pre_post_test"]);
            test.Clock.Now = new(2030, 5, 20, 8, 0, 0, TimeSpan.Zero);
        }
        Assert.Equal((2, 2), (test.Count("test_result"), test.Count("test_result where correct = 1 and answered = 1")));
    }

    [Fact]
    public async Task A_picture_is_served_once_it_lies_in_its_folder_and_no_other_file_is()
    {
        await using var test = await School.Open();
        var mia = await test.Pupil();
        test.Write(School.Classes.Replace("\"picture\":\"\"", "\"picture\":\"3 tens #1.PNG\""));
        var waiting = (await mia.Map())["pre_post_test"]!;
        var pictures = Directory.CreateDirectory(Path.Join(test.Folder, "pictures")).FullName;
        byte[] png = [0x89, .. "PNG and so on"u8];
        File.WriteAllBytes(Path.Join(pictures, "3 tens #1.PNG"), png);
        File.WriteAllBytes(Path.Join(test.Folder, "outside.png"), png);
        File.WriteAllText(Path.Join(pictures, "notes.png"), "no picture");

        using var web = new HttpClient();
        var (address, cancel) = (new Uri((await mia.Questions(waiting))["data"]![0]!.Text("sprite_id")), TestContext.Current.CancellationToken);
        Assert.Equal(png, await web.GetByteArrayAsync(address, cancel));
        foreach (var name in (string[])["..%2Foutside.png", "..%5Coutside.png", "notes.png", "gone.png"])
            Assert.Equal(HttpStatusCode.NotFound, (await web.GetAsync(new Uri(address, name), cancel)).StatusCode);
    }

    private static async Task<string> Post(Pupil child, string key, string correct) => (await child.Call("game/pre_and_post/result", new
    {
        data = $$"""{"game_type":"{{key}}","grade":"1","system_id":null,"total_time":"7.5sec","answers":[{"id":"1","correct":"{{correct}}"}]}""",
    })).Status();
}
