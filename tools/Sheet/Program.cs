// Paints all art of the game into one picture for the eye, and names what took longest:
//   dotnet run --project tools/Sheet -- OUT.png [pattern of names] [pixels per unit]
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;
using Tolvik.Engine;

if (args.Length == 0)
{
    Console.Error.WriteLine("usage: OUT.png [pattern of names] [pixels per unit]");
    return 1;
}
var wanted = args.Length > 1 ? args[1] : "";
var scale = args.Length > 2 ? float.Parse(args[2], CultureInfo.InvariantCulture) : 0.5f;
const float Gap = 30, Caption = 34;
var caption = new TextStyle { Size = 22, Weight = 400, Markup = false };

// An empty pattern matches every name. The list keeps the factories from running again for each
// pass below.
var items = Catalogue.All().Where(item => Regex.IsMatch(item.Name, wanted, RegexOptions.IgnoreCase)).ToList();
// Pictures with a total area of 10,000,000 square units get a width of 4000, the root of 1.6 times
// that, which leaves space for gaps and captions.
var width = Math.Max(2700, MathF.Sqrt(items.Sum(item => item.Picture.Width * item.Picture.Height) * 1.6f));
var places = new List<(string Name, Picture Picture, float X, float Y)>();
// The next picture goes at x and y; row is the height of the tallest one so far in the current
// row.
float x = Gap, y = Gap, row = 0;
foreach (var (name, picture) in items)
{
    // A caption wider than its picture sets the room, so that neighbouring names don't overlap.
    var room = Math.Max(picture.Width, TextLayout.Of(name, caption).Width) + Gap;
    if (x + room > width)
        (x, y, row) = (Gap, y + row + Caption + Gap, 0);
    places.Add((name, picture, x, y));
    (x, row) = (x + room, Math.Max(row, picture.Height));
}

// Places are in units and only the surface is in pixels. If nothing matches, 94 units of height
// still give 47 pixels at scale 0.5.
using var surface = SKSurface.Create(new SKImageInfo((int)(width * scale), (int)((y + row + Caption + Gap) * scale)));
var canvas = surface.Canvas;
canvas.Clear(new(0x4F, 0x46, 0x9A));
canvas.Scale(scale);
var times = new List<(string Name, double Milliseconds)>();
foreach (var (name, picture, left, top) in places)
{
    // Only the picture is timed; laying out and painting its caption comes after the clock is
    // read.
    var start = Stopwatch.GetTimestamp();
    Paint(picture, left, top);
    times.Add((name, Stopwatch.GetElapsedTime(start).TotalMilliseconds));
    var words = new TextPicture(TextLayout.Of(name, caption));
    Paint(words, left - words.Overhang.Left, top + picture.Height + 4);
}
using var data = surface.Snapshot().Encode(SKEncodedImageFormat.Png, 90);
File.WriteAllBytes(args[0], data.ToArray());
foreach (var (name, milliseconds) in times.OrderByDescending(time => time.Milliseconds).Take(5))
    Console.WriteLine($"{milliseconds,4:0} ms  {name}");
return 0;

// Paints in the picture's own coordinates and cuts off what reaches beyond its size. Restore
// undoes both the shift and the clip, which would otherwise add up from picture to picture.
void Paint(Picture picture, float left, float top)
{
    canvas.Save();
    canvas.Translate(left, top);
    canvas.ClipRect(new(0, 0, picture.Width, picture.Height));
    picture.Paint(canvas);
    canvas.Restore();
}
