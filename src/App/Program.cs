using System.Runtime;
using Tolvik.App;
using Tolvik.Desktop;
using Tolvik.Engine;
using Tolvik.Game.Core;

// The game: dotnet run --project src/App [DATA_FOLDER [SCENE]]
Console.SetError(new ProgramOutput(Console.OpenStandardError));
var folder = args.ElementAtOrDefault(0) ?? DataFolder.Usual;
SpareMemory.KeepLittle();
// What had to be compiled at the last start is compiled on an idle core this time, before anybody waits for it.
Home.DropSpoiltProfile(folder);
ProfileOptimization.SetProfileRoot(folder);
ProfileOptimization.StartProfile(Home.StartProfile);
using (var home = new Home(folder))
    if (PlayWindow.Play(host => home.StartGame(host, args.ElementAtOrDefault(1))))
        return 0;
// The data folder is free by now, however long the box waits for its OK.
PlayWindow.Apologise();
return 1;
