using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Tolvik.Service.Tests;

/// <summary>The service as a grown-up starts it.</summary>
public sealed class ProgramTests : IDisposable
{
    private readonly DirectoryInfo home = Directory.CreateTempSubdirectory("tolvik-home-");

    private string Data => Path.Join(home.FullName, "data");

    public void Dispose() => home.Delete(recursive: true);

    [Theory]
    [InlineData("--help", 0, "PORT")]
    [InlineData("port", 1, "PORT")]
    [InlineData("TAKEN DATA --share 127.0.0.1", 1, "is taken, probably by this service")]
    [InlineData("0 DATA --share 203.0.113.1", 1, "name the address under which others reach this machine")]
    [InlineData("0 DATA --share 192,168,1,20", 1, "name the address under which others reach this machine")]
    [InlineData("0 DATA --share 127.0.0.2", 1, "The certificate can't be written")]
    public async Task It_says_what_is_wrong_and_a_start_that_is_refused_leaves_no_certificate(string typed, int code, string told)
    {
        using var other = new TcpListener(IPAddress.Loopback, 0);
        other.Start();
        Directory.CreateDirectory(Path.Join(Data, "certificate-127.0.0.2.pfx.draft"));
        Directory.CreateDirectory(Path.Join(Data, "certificate-127.0.0.2.pfx.copy.draft"));
        var (exit, output) = await Run([.. typed.Split(' ').Select(word => word switch
        {
            "TAKEN" => $"{((IPEndPoint)other.LocalEndpoint).Port}", "DATA" => Data, _ => word,
        })]);
        Assert.Contains(told, output);
        Assert.DoesNotContain("   at ", output);
        Assert.Equal((code, 0), (exit, Directory.GetFiles(Data, "certificate*").Length));
    }

    [Fact]
    public async Task On_a_new_account_all_lies_in_the_usual_place_unless_it_was_kept_where_the_service_was_started()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Windows has the place from the beginning");
        string[] reset = ["reset-password", "mia123"];
        Assert.StartsWith($"There is no {home.FullName}/", (await Run(reset)).Output);
        var former = home.CreateSubdirectory("Tolvik");
        File.WriteAllText(Path.Join(former.FullName, "service.db"), "");
        Assert.StartsWith($"The players were kept in {former.FullName}", (await Run(reset)).Output);
    }

    [Fact]
    public async Task Ended_as_soon_as_it_answers_it_has_still_said_all_and_made_its_last_copy()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Windows can't ask a program to end from outside");
        Directory.CreateDirectory(Data);
        File.WriteAllText(Path.Join(Data, "service.db"), "This is no database, whatever its name says.");
        using var program = Start("0", Data);
        Assert.Contains("service answers at http://127.0.0.1:", await program.StandardOutput.ReadLineAsync(TestContext.Current.CancellationToken));
        Process.Start("sh", ["-c", $"kill {program.Id}"]).Dispose();
        var (exit, output) = await End(program);
        Assert.Equal(0, exit);
        Assert.Contains("Only games on this machine can reach it.", output);
        Assert.Contains($"What is left is kept in this folder: {Data}", output);
        Assert.Equal((true, 0), (File.Exists(Path.Join(Data, "service.db.copy")), new FileInfo(Path.Join(Data, "service.db-wal")).Length));
    }

    [Theory(Timeout = 60_000)]
    [InlineData("exec >/dev/full")]
    // A full pipe that nobody reads. It stands still like a window on Windows after a click into it.
    [InlineData("mkfifo log && exec 1<>log && head -c 65536 /dev/zero")]
    public async Task It_serves_though_nobody_takes_what_it_says(string log)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only Linux has a disk that is always full, and a pipe of this size");
        Directory.CreateDirectory(Data);
        File.WriteAllText(Path.Join(Data, "classes.json"), "It complains about this at its start.");
        using var program = Process.Start(new ProcessStartInfo("sh", ["-c", log + " && exec \"$0\" 0 \"$1\" 2>&1", Path.Join(AppContext.BaseDirectory, "Tolvik.Service"), Data])
        {
            WorkingDirectory = home.FullName,
        })!;
        while (!program.HasExited && !File.Exists(Path.Join(Data, "share", "join", "join.json")))
            await Task.Delay(50, TestContext.Current.CancellationToken);
        Process.Start("sh", ["-c", $"kill {program.Id}"]).Dispose();
        await program.WaitForExitAsync(TestContext.Current.CancellationToken);
        Assert.Equal(0, program.ExitCode);
    }

    private async Task<(int Exit, string Output)> Run(string[] arguments)
    {
        using var program = Start(arguments);
        return await End(program);
    }

    private Process Start(params string[] arguments) => Process.Start(new ProcessStartInfo(Path.Join(AppContext.BaseDirectory, "Tolvik.Service"), arguments)
    {
        WorkingDirectory = home.FullName, RedirectStandardOutput = true, RedirectStandardError = true,
        Environment = { ["HOME"] = home.FullName, ["XDG_DATA_HOME"] = null },
    })!;

    private static async Task<(int Exit, string Output)> End(Process program)
    {
        var output = await Task.WhenAll(program.StandardOutput.ReadToEndAsync(), program.StandardError.ReadToEndAsync());
        await program.WaitForExitAsync();
        return (program.ExitCode, string.Concat(output));
    }
}
