namespace Tolvik.Desktop.Tests;

public class WindowTests
{
    [Fact]
    public void The_program_shows_a_picture()
    {
        Assert.SkipUnless(VirtualScreen.IsPossible, "There is no virtual screen");
        using var screen = new VirtualScreen();
        using var program = new PlayedProgram(screen, "Gallery");
        program.UntilPainted();
    }
}
