using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Microsoft.AspNetCore.Connections;
using Microsoft.Data.Sqlite;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Service;
using Tolvik.Service.Data;

const string Usage = """
    Tolvik's service alone:
      [PORT [DATA_FOLDER [CONTENT_FOLDER]]] [--share HOST]
        PORT is 5080 unless you name another. HOST is this machine's address or name as others know it; without it nobody else is answered.
    A new password for a parent or a child:
      reset-password EMAIL_OR_LOGIN_NAME [DATA_FOLDER]
    """;

// Not as Console.Out, which is locked while it writes: the line's own thread would wait for it.
var output = new ProgramOutput(Console.OpenStandardOutput);
if (args is ["reset-password", .. var rest])
    return PasswordReset.Run(rest.ElementAtOrDefault(0), rest.ElementAtOrDefault(1) ?? UsualFolder(), PasswordReset.ReadUnseen, Console.Out);

Console.SetError(new ProgramOutput(Console.OpenStandardError));
var sharing = Array.IndexOf(args, "--share");
var host = sharing < 0 ? null : args.ElementAtOrDefault(sharing + 1) ?? "";
var places = sharing < 0 ? args : [.. args[..sharing], .. args.Skip(sharing + 2)];
if (!ushort.TryParse(places.ElementAtOrDefault(0) ?? "5080", out var port) || places.Any(static place => place.StartsWith('-')))
{
    output.WriteLine(Usage);
    return args.Contains("--help") ? 0 : 1;
}
var dataFolder = places.ElementAtOrDefault(1) ?? UsualFolder();
void Tell(StorageTrouble trouble) => Console.Error.WriteLine(StartNotice.LineFor(trouble, dataFolder));
LocalService started;
try
{
    started = await LocalService.Start(new()
    {
        Port = port,
        DataFolder = dataFolder,
        SharedAs = host,
        Secrets = DataFolder.Open(dataFolder, Tell),
        RunsAlone = true,
        HasDemoPlayers = false,
        Troubled = Tell,
        ContentFolder = places.ElementAtOrDefault(2),
    });
}
catch (IOException refused) when (refused.InnerException is AddressInUseException)
{
    Console.Error.WriteLine($"Port {port} is taken, probably by this service: it may be running already. To start it anew, end the other one first.");
    return 1;
}
catch (Exception refused) when (host is not null && refused is ArgumentException or SocketException { SocketErrorCode: SocketError.AddressNotAvailable })
{
    Console.Error.WriteLine($"It can't be shared as \"{host}\": {refused.Message}");
    Console.Error.WriteLine($"After --share, name the address under which others reach this machine: {string.Join(" or ", OwnAddresses())}");
    return 1;
}
catch (Exception refused) when (refused is SqliteException or LaterDatabaseException or SocketException || SafeFile.IsRefusal(refused))
{
    Console.Error.WriteLine($"The service can't start: {refused.Message} Its data lies in {dataFolder}.");
    return 1;
}
await using var service = started;
// Whoever reads that it answers may end it at once.
var stop = new TaskCompletionSource();
void End(PosixSignalContext signal)
{
    signal.Cancel = true;
    stop.TrySetResult();
}
using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
output.WriteLine($"Tolvik's service answers at {service.MainRoot}, its data lies in {dataFolder}.");
if (service.Joining.Share(dataFolder) is not { } join)
    Console.Error.WriteLine("The folder with which a game joins it can't be written. Games that have joined go on. Is the disk full?");
else if (host is null)
    output.WriteLine("Only games on this machine can reach it. For others, start it with --share.");
else
    output.WriteLine($"A game joins it when you copy the folder {join} into that game's data folder.");
if (PlanetCatalog.All.Count == 0)
    Console.Error.WriteLine("There are no games beside this service, so children find no planets. \"dotnet run --project src/Service\" brings them.");
await stop.Task;
return 0;

string UsualFolder()
{
    static bool HasPlayers(string folder) => new SafeFile(Path.Combine(folder, DatabaseFile.Name), null).Exists;
    // On a new account of Linux, earlier versions kept their data wherever they were started.
    var former = Path.GetFullPath("Tolvik");
    if (HasPlayers(DataFolder.Usual) || !HasPlayers(former))
        return DataFolder.Usual;
    output.WriteLine($"The players were kept in {former}, so it goes on there. To start it from anywhere, move that folder to {DataFolder.Usual}.");
    return former;
}

static IEnumerable<string> OwnAddresses() => NetworkInterface.GetAllNetworkInterfaces()
    .Where(card => card.OperationalStatus == OperationalStatus.Up && card.NetworkInterfaceType != NetworkInterfaceType.Loopback)
    .SelectMany(card => card.GetIPProperties().UnicastAddresses)
    .Where(own => own.Address.AddressFamily == AddressFamily.InterNetwork)
    .Select(own => own.Address.ToString());
