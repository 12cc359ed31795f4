using System.Text;

namespace Tolvik.Engine;

/// <summary>
/// What a program says in its terminal or its log. A line that nobody takes is left out, and the program goes on: the terminal was
/// closed, the log lies on a full disk, or a click into the window on Windows has stopped it.
/// </summary>
/// <param name="open">Is called for each line, so that a start without one doesn't wait for it.</param>
public sealed class ProgramOutput(Func<Stream> open) : TextWriter
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(2);

    private Thread? writing;

    public override Encoding Encoding => Console.OutputEncoding;

    public override void Write(char value) => Write($"{value}");

    public override void WriteLine(string? value) => Write(value + NewLine);

    public override void Write(string? value)
    {
        // An earlier line still waits for somebody to take it.
        if (writing is { IsAlive: true })
            return;
        writing = new(() => Put(value ?? "")) { IsBackground = true };
        writing.Start();
        writing.Join(Patience);
    }

    private void Put(string text)
    {
        try
        {
            using var output = open();
            output.Write(Encoding.GetBytes(text));
        }
        catch (Exception refusal) when (SafeFile.IsRefusal(refusal))
        {
            // There is no other place to say so.
        }
    }
}
