using Tolvik.App;
using Tolvik.Desktop;

// The game: dotnet run --project src/App [DATA_FOLDER [SCENE]]
using var home = new Home(args.ElementAtOrDefault(0) ?? Home.Usual);
PlayWindow.Play(host => home.StartGame(host, args.ElementAtOrDefault(1)));
