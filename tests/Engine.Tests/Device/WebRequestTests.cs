/*
 * Sends requests to a small web server inside the test, or to answers made up by the test, and
 * checks what arrives on both sides. A request moves on with the frames of the PlayStage, so a
 * test starts it, runs frames and then reads its status, error and text. Each test makes its own
 * stage and server and disposes them.
 */
using System.Diagnostics;
using Tolvik.Stage;

namespace Tolvik.Engine.Tests.Device;

public class WebRequestTests
{
    [Fact]
    public void A_form_travels_whole_and_an_error_can_be_read()
    {
        using var web = new TestWeb(call => call.Path == "result" ? new("""{"status":"failed"}""", 422) : new("hello"));
        using var stage = new PlayStage();
        var post = WebRequest.Post(web.Root + "result", new WebForm().Add("b", "1 + 1 = 2 & ü").Add("a", ""),
            new Dictionary<string, string> { ["X-username"] = "Zoë", ["Content-Type"] = "application/x-www-form-urlencoded" });
        var get = WebRequest.Get(web.Root + "text?x=1");
        // Two frames are too few for an answer and the third brings it, so the frame in which a
        // request is done does not depend on the machine.
        stage.Frames(2);
        Assert.False(post.IsDone || get.IsDone);
        stage.Frames(1);
        // A status of 422 sets Error, but the body stays readable, so a game can show the reason
        // that the server gave.
        Assert.Equal((422, "HTTP 422", """{"status":"failed"}"""), (post.Status, post.Error, post.Text));
        Assert.Equal((200, null, "hello", 1f), (get.Status, get.Error, get.Text, get.Progress));

        var call = web.Calls.Single(call => call.Method == "POST");
        // Fields keep the order in which they were added, and an empty value is still sent. Spaces
        // become +, a real + becomes %2B, and ü becomes its two UTF-8 bytes.
        Assert.Equal("b=1+%2B+1+%3D+2+%26+%C3%BC&a=", call.Body);
        Assert.Equal("application/x-www-form-urlencoded", call.Headers["Content-Type"]);
        // The server hands headers over with one character for each byte, so ë arrives as two.
        // Casting each back to a byte gives the UTF-8 form of the name.
        Assert.Equal("Zoë"u8.ToArray(), call.Headers["X-username"]!.Select(letter => (byte)letter));
    }

    [Fact]
    public void A_file_goes_with_the_form()
    {
        using var web = new TestWeb(_ => new("ok"));
        using var stage = new PlayStage();
        WebRequest.Post(web.Root, new WebForm().Add("subject", "Hi").AddFile("image", "JPEG"u8.ToArray(), "screenshot.jpg", "image/jpeg"));
        stage.Frames(3);
        var call = web.Calls.Single();
        Assert.StartsWith("multipart/form-data", call.Headers["Content-Type"]);
        // The s option lets the dots run across line breaks, and the quotes around names may be
        // missing. In the file's part the content type must come before the name.
        Assert.Matches("(?s)name=\"?subject\"?\r\n\r\nHi.*image/jpeg.*name=\"?image\"?; filename=\"?screenshot.jpg\"?.*JPEG", call.Body);
    }

    [Theory]
    [InlineData("")]
    [InlineData("http://example.com/")]
    [InlineData("file:///etc/passwd")]
    public void Nothing_is_sent_in_the_clear(string address)
    {
        using var stage = new PlayStage();
        var request = WebRequest.Get(address);
        // No frame has run, so the address was refused in the call itself.
        Assert.True(request.IsDone);
        Assert.Contains("no address", request.Error);
    }

    [Fact]
    public void A_call_that_is_never_answered_can_be_ended()
    {
        using var web = new TestWeb(_ => new("", Lost: true));
        using var stage = new PlayStage(options: options => options with { FramesPerAnswer = 0 });
        var request = WebRequest.Get(web.Root);
        stage.Frames(500);
        Assert.False(request.IsDone);
        request.Abort();
        // An ended request is done but has no status and no text, so only Error tells it from an
        // empty answer.
        Assert.Equal((true, 0, ""), (request.IsDone, request.Status, request.Text));
        Assert.NotNull(request.Error);
    }

    [Fact]
    public void A_test_answers_late_or_never_in_the_webs_place()
    {
        using var stage = new PlayStage();
        // Has to be set before the requests are made. The answer with 60 frames is still missing
        // after 59 and there after the next one.
        WebRequest.AnswerWith(request => request.Address.EndsWith("lost") ? new(200, "") { Frames = WebAnswer.Never } : new(200, "late") { Frames = 60 });
        var (late, lost) = (WebRequest.Get("https://tolvik/late"), WebRequest.Get("https://tolvik/lost"));
        stage.Frames(59);
        Assert.False(late.IsDone);
        stage.Frames(1);
        Assert.Equal("late", late.Text);
        stage.Frames(10_000);
        Assert.False(lost.IsDone);
    }

    [Fact]
    public void A_service_on_this_machine_is_online_while_it_runs()
    {
        using var stage = new PlayStage();
        // Not in a using statement, because the server has to stop in the middle of the test.
        var web = new TestWeb(_ => new(""));
        var address = new Uri(web.Root);
        Assert.True(Network.CanReach(address));
        web.Dispose();
        // What CanReach tells is renewed as time passes, so the loss shows only after a while.
        stage.Seconds(1);
        Assert.False(Network.CanReach(address));
        // A pretended state goes before the real one, even with the server gone, until null takes
        // it away.
        Network.Pretend(true);
        Assert.True(Network.CanReach(address));

        Network.Pretend(null);
        stage.Seconds(1);
        var watch = Stopwatch.StartNew();
        Network.CanReach(address);
        // A frame never waits for the network, which would take seconds; a busy machine takes some milliseconds.
        Assert.InRange(watch.ElapsedMilliseconds, 0, 500);
    }
}
