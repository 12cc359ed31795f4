using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Microsoft.Data.Sqlite;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Service;
using Tolvik.Service.Data;

// The service alone: dotnet run --project src/Service -- [PORT [DATA_FOLDER [CONTENT_FOLDER]]] [--share HOST]
// HOST is this machine's address or name as others know it; without it nobody else is answered.
// A new password for a parent or a child: dotnet run --project src/Service -- reset-password EMAIL_OR_LOGIN_NAME [DATA_FOLDER]
var usualFolder = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Tolvik");
if (args is ["reset-password", .. var rest])
    return PasswordReset.Run(rest.ElementAtOrDefault(0), rest.ElementAtOrDefault(1) ?? usualFolder, PasswordReset.ReadUnseen, Console.Out);

var sharing = Array.IndexOf(args, "--share");
var host = sharing < 0 ? null : args.ElementAtOrDefault(sharing + 1) ?? "";
var places = sharing < 0 ? args : [.. args[..sharing], .. args.Skip(sharing + 2)];
var dataFolder = places.ElementAtOrDefault(1) ?? usualFolder;
static void Tell(StorageTrouble trouble) => Console.Error.WriteLine(StartNotice.TextFor(trouble));
LocalService started;
Secrets? secrets = null;
try
{
    secrets = DataFolder.Open(dataFolder, Tell);
    started = await LocalService.Start(new()
    {
        Port = int.Parse(places.ElementAtOrDefault(0) ?? "5080"),
        DataFolder = dataFolder,
        SharedAs = host,
        Secrets = secrets,
        RunsAlone = true,
        HasDemoPlayers = false,
        Troubled = Tell,
        ContentFolder = places.ElementAtOrDefault(2),
    });
}
catch (Exception refused) when (host is not null && secrets is not null && refused is ArgumentException or SocketException or IOException)
{
    Console.Error.WriteLine($"It can't be shared as \"{host}\": {refused.Message}");
    Console.Error.WriteLine($"After --share, name the address under which others reach this machine: {string.Join(" or ", OwnAddresses())}");
    return 1;
}
catch (Exception refused) when (refused is SqliteException or LaterDatabaseException || SafeFile.IsRefusal(refused))
{
    Console.Error.WriteLine($"The service can't start: {refused.Message} Its data lies in {dataFolder}.");
    return 1;
}
await using var service = started;
Console.WriteLine($"Tolvik's service answers at {service.MainRoot}, its data lies in {dataFolder}.");
Console.WriteLine($"A game joins it when you copy the folder {service.Joining.Share(dataFolder)} into that game's data folder.");
if (PlanetCatalog.All.Count == 0)
    Console.Error.WriteLine("There are no games beside this service, so children find no planets. \"dotnet run --project src/Service\" brings them.");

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

static IEnumerable<string> OwnAddresses() => NetworkInterface.GetAllNetworkInterfaces()
    .Where(card => card.OperationalStatus == OperationalStatus.Up && card.NetworkInterfaceType != NetworkInterfaceType.Loopback)
    .SelectMany(card => card.GetIPProperties().UnicastAddresses)
    .Where(own => own.Address.AddressFamily == AddressFamily.InterNetwork)
    .Select(own => own.Address.ToString());
