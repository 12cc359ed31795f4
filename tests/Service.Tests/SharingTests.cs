using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;
using Tolvik.Stage;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Service.Tests;

/// <summary>One service for the games of several machines.</summary>
public sealed class SharingTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-joined-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("nothing", null), InlineData("a first connection that is given up", null)]
    [InlineData("another certificate", StartNotice.OtherService)]
    [InlineData("a clock of 1970", StartNotice.WrongClock)]
    [InlineData("another join key", StartNotice.RefusedKeys)]
    [InlineData("another signing key", StartNotice.RefusedKeys)]
    [InlineData("a closed port", StartNotice.ServiceIsAway)]
    public async Task What_parts_a_joined_game_from_its_service_is_said_and_the_result_waits(string trouble, string? notice)
    {
        await using var test = await Share();
        await using var other = await Share();
        var good = test.Service.Joining;
        using (var first = Join(good))
            SignIn(first);

        using (var stage = Join(trouble switch
        {
            "another certificate" or "a clock of 1970" => good with { Certificate = other.Service.Joining.Certificate },
            "another join key" => good with { JoinKey = "joint key" },
            "another signing key" => good with { SigningKey = "signing-key" },
            "a closed port" => good with { Addresses = good.Addresses.ToDictionary(known => known.Key, known => known.Value.Replace($":{good.Service.Address.Port}/", ":1/")) },
            _ => good,
        }, trouble == "a clock of 1970" ? new TestService.SetClock { Now = DateTimeOffset.UnixEpoch } : TimeProvider.System))
        {
            var isGivenUp = trouble == "a first connection that is given up";
            Engine.WebRequest.AnswerWith(_ => isGivenUp && !(isGivenUp = false) ? new(0, "") : null);
            ServiceCheck.Begin();
            stage.Seconds(5);
            Assert.Equal(notice, Finder.All<StartNotice>().SingleOrDefault()?.message.Text);
            // Under another signing key the program has other cards and other results.
            if (trouble == "another signing key")
                return;
            Assert.Equal(notice is null ? "Post Success !" : "Post Failed", stage.Ask(request => request.wwwPOSTGameResult("220", TestService.Plain())));
        }

        using var again = Join(good);
        Assert.Equal(notice is null ? "Post Stack Failed cuz its empty" : "Post Stack Success !", again.Ask(request => request.PostStackedPendingResult()));
        Assert.Equal(1, test.Count("result"));
    }

    [Fact]
    public async Task Every_path_wants_the_join_key_and_a_login_name_its_proof()
    {
        await using var test = await Share();
        var good = test.Service.Joining;
        Assert.DoesNotContain("PRIVATE", good.Certificate);
        using var joined = Join(good);
        var name = SignIn(joined);
        Assert.Equal(ResponseStatusType.SUCCESS, joined.Call("game/user-map").Status);
        joined.Open("RoomTest").Until(() => joined.Shows("Anonymous"), "a seat in a room");
        using (var stage = Join(good with { JoinKey = "" }))
        {
            foreach (var path in (string[])["game/user-map", "no/such/call", "../../../../content/bundles.txt", "../../../../geolocation/json", "../../../.."])
                Assert.Equal((path, ResponseStatusType.FAILED_WITH_OFFLINE), (path, stage.Call(path).Status));
            stage.Open("RoomTest").Until(() => stage.Game.LogEntries.Any(entry => entry.Text.StartsWith("The rooms can't be reached")), "the refusal");
        }
        using var guesser = new PlayStage(settings: Settings(good), options: options => options with { Joined = good.Service }).Open("Test.Caller");
        UserProfileManager.SetCurrentLoggedInGameCode(name);
        Assert.Equal(ResponseStatusType.FAILED_WITH_UNAUTHORISED, guesser.Call("game/user-map").Status);
    }

    [Fact]
    public async Task Each_address_keeps_its_certificate_whatever_was_tried_since()
    {
        await using var test = await TestService.Start(options => options with { SharedAs = "127.0.0.1" });
        var first = test.Service.Joining.Certificate;
        await Assert.ThrowsAsync<SocketException>(() => TestService.Start(options => options with { DataFolder = test.Folder, SharedAs = "203.0.113.1" }));
        File.WriteAllText(Certificates(test).Single(), "spoilt");
        await test.Restart();
        Assert.Equal(first, test.Service.Joining.Certificate);

        await test.Restart(options => options with { SharedAs = "localhost" });
        Assert.NotEqual(first, test.Service.Joining.Certificate);
        Assert.Equal(2, Certificates(test).Length);
        using (var evening = Join(test.Service.Joining))
            Assert.NotEmpty(SignIn(evening));
        await test.Restart();
        using var morning = Join(test.Service.Joining with { Certificate = first });
        Assert.NotEmpty(SignIn(morning));
    }

    [Theory]
    [InlineData("127.0.0.1.", "127.0.0.1"), InlineData("::1", "[::1]"), InlineData("PC-7.local.", "pc-7.local"), InlineData("pc.4b", "pc.4b"), InlineData("4b.school", "4b.school")]
    [InlineData("192.168.1.256", null), InlineData("192.168.1.2O", null), InlineData("1O.0.0.1", null), InlineData("192.168.1.20.5", null), InlineData("192,168,1,20", null)]
    [InlineData("0.0.0.0", null), InlineData("0", null), InlineData("::0", null), InlineData("[::]", null)]
    public async Task What_leads_to_no_machine_is_refused_and_not_taken_for_a_name(string typed, string? known)
    {
        LocalServiceOptions options = new() { DataFolder = folder, SharedAs = typed };
        if (known is null)
        {
            await Assert.ThrowsAsync<ArgumentException>(() => LocalService.Start(options));
            return;
        }
        await using var service = await LocalService.Start(options);
        Assert.Equal(known, service.Address.Host);
        using var certificate = X509Certificate2.CreateFromPem(service.Joining.Certificate);
        // Wine compares an address of IPv4 with these alone.
        Assert.Equal(known == "[::1]" ? [] : [known], certificate.Extensions.OfType<X509SubjectAlternativeNameExtension>().Single().EnumerateDnsNames());
    }

    [Theory]
    [InlineData("127.0.0.1", 1960, false), InlineData("127.0.0.2", 2016, false), InlineData("127.0.0.1", 2016, true)]
    public async Task The_certificate_of_an_earlier_version_serves_on_unless_no_game_could_accept_it(string host, int firstYear, bool isKept)
    {
        using var key = ECDsa.Create();
        var request = new CertificateRequest("CN=Tolvik", key, HashAlgorithmName.SHA256);
        var names = new SubjectAlternativeNameBuilder();
        names.AddIpAddress(IPAddress.Parse("127.0.0.1"));
        request.CertificateExtensions.Add(names.Build());
        using var earlier = request.CreateSelfSigned(new(firstYear, 1, 1, 0, 0, 0, default), new(firstYear + 40, 1, 1, 0, 0, 0, default));
        File.WriteAllBytes(Path.Combine(folder, "certificate.pfx"), earlier.Export(X509ContentType.Pkcs12));
        await using var service = await LocalService.Start(new() { DataFolder = folder, SharedAs = host });
        Assert.Equal(isKept, service.Joining.Certificate == earlier.ExportCertificatePem());
        Assert.All([isKept ? 2017 : 2001, isKept ? 2050 : 2099], year => Assert.True(service.Joining.Service.IsValidAt(new(year, 1, 1))));
    }

    [Fact]
    public async Task Where_the_folder_to_be_copied_cannot_be_written_the_earlier_one_stays_whole()
    {
        await using var test = await Share();
        var good = test.Service.Joining;
        var file = Path.Combine(good.Share(folder)!, "join.json");
        var written = File.ReadAllText(file);
        Directory.CreateDirectory(file + ".draft");
        Assert.Null((good with { JoinKey = "another" }).Share(folder));
        Assert.Equal((written, Path.GetDirectoryName(file)), (File.ReadAllText(file), good.Share(folder)));
    }

    [Fact]
    public async Task Unshared_it_answers_at_no_other_address()
    {
        Assert.SkipWhen(ThisMachine.Address is null, "This machine has no network");
        await using var test = await TestService.Start();
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        await Assert.ThrowsAnyAsync<SocketException>(() => socket.ConnectAsync(ThisMachine.Address!, test.Service.Address.Port));
    }

    private static string[] Certificates(TestService test) => Directory.GetFiles(test.Folder, "*.pfx");

    private static Task<TestService> Share() => TestService.Start(options => options with { SharedAs = ThisMachine.Address ?? "127.0.0.1" });

    private static Dictionary<string, string> Settings(JoinFile file) => new(file.Addresses) { ["signing_key"] = file.SigningKey };

    /// <summary>Another start of the same game, on another machine than the service's.</summary>
    private PlayStage Join(JoinFile file, TimeProvider? calendar = null) => new PlayStage(dataFolder: folder, settings: Settings(file),
        options: options => options with { Joined = file.Service, Calendar = calendar ?? TimeProvider.System }).Open("Test.Caller");

    /// <summary>As the device's first player, whose login name comes back.</summary>
    private static string SignIn(PlayStage stage)
    {
        var (status, text) = stage.Call("game/student-id/anonymous", new() { ["with_login"] = "1" });
        Assert.True(StudentSession.KeepFirstPlayer(Answer<JsonResponseGenerateXGameCode>.Of(status, text)));
        UserProfileManager.SetCurrentLoggedInGameCode(StudentSession.LastUsername.Value);
        return StudentSession.LastUsername.Value;
    }
}
