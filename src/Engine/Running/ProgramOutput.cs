using System.Text;

namespace Tolvik.Engine;

/// <summary>
/// What a program says in its terminal or its log. The terminal may have been closed since, or the log lies on a full disk: then the
/// line is left out, and the program goes on.
/// </summary>
/// <param name="open">Is called for each line, so that a start without one doesn't wait for it.</param>
public sealed class ProgramOutput(Func<Stream> open) : TextWriter
{
    public override Encoding Encoding => Console.OutputEncoding;

    public override void Write(char value) => Write($"{value}");

    public override void WriteLine(string? value) => Write(value + NewLine);

    public override void Write(string? value)
    {
        try
        {
            using var output = open();
            output.Write(Encoding.GetBytes(value ?? ""));
        }
        catch (Exception refusal) when (SafeFile.IsRefusal(refusal))
        {
            // There is no other place to say so.
        }
    }
}
