using System.Runtime.InteropServices;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Startup;
using Tolvik.Service;

// The service alone: dotnet run --project src/Service [PORT [DATA_FOLDER [CONTENT_FOLDER]]]
// A parent's new password: dotnet run --project src/Service -- reset-password EMAIL [DATA_FOLDER]
var usualFolder = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Tolvik");
if (args is ["reset-password", .. var rest])
    return PasswordReset.Run(rest.ElementAtOrDefault(0), rest.ElementAtOrDefault(1) ?? usualFolder, PasswordReset.ReadUnseen, Console.Out);

var dataFolder = args.ElementAtOrDefault(1) ?? usualFolder;
static void Tell(StorageTrouble trouble) => Console.Error.WriteLine(StartNotice.TextFor(trouble));
await using var service = await LocalService.Start(new()
{
    Port = int.Parse(args.ElementAtOrDefault(0) ?? "5080"),
    DataFolder = dataFolder,
    Secrets = DataFolder.Open(dataFolder, Tell),
    RunsAlone = true,
    HasDemoPlayers = false,
    Troubled = Tell,
    ContentFolder = args.ElementAtOrDefault(2),
});
Console.WriteLine($"Tolvik's service answers at {service.MainRoot}, its data lies in {dataFolder}.");

var stop = new TaskCompletionSource();
void End(PosixSignalContext signal)
{
    signal.Cancel = true;
    stop.TrySetResult();
}
using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
await stop.Task;
return 0;
