using Tolvik.Engine;

namespace Tolvik.Screens.Startup;

/// <summary>All that the program shows when it is started a second time: two games would write over each other's results.</summary>
[Scene(Name)]
public sealed class AlreadyOpenScene : ScreenDesign
{
    public const string Name = "AlreadyOpen";

    protected override void Build()
    {
        Backdrop();
        Dialog("notice", "Tolvik is already open", "Go on playing in the other window.", 1, ("OK", Look.Go)).Calls(RunningGame.Current.Quit);
    }
}
