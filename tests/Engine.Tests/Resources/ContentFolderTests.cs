using SkiaSharp;

namespace Tolvik.Engine.Tests.Resources;

public sealed class ContentFolderTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("content").FullName;
    private readonly List<string> log = [];
    private readonly ContentFolder content;

    public ContentFolderTests() => content = new(log.Add);

    public void Dispose() => Directory.Delete(root, true);

    [Fact]
    public void The_same_name_gives_the_same_thing_by_kind()
    {
        var folder = Folder("program", ("door.png", Png(12, 34)), ("door.wav", Wave(22050)), ("terms/en-us.json", "{}"u8.ToArray()));
        content.Open(folder);

        var picture = content.Picture("door");
        Assert.NotNull(picture);
        Assert.Same(picture, content.Picture("door"));
        Assert.Equal((12, 34, 1), (picture.Width, picture.Height, picture.SharpestScale));
        Assert.Equal(0.5f, content.Sound("door")!.Length);
        Assert.Equal(11025, content.Sound("door")!.Samples!.Frames);
        Assert.Equal("{}", content.Text("terms/en-us"));
        Assert.Equal(["door", "terms/en-us"], content.Names(""));
        Assert.Equal(["terms/en-us"], content.Names("terms"));
        Assert.Empty(log);
    }

    [Fact]
    public void What_is_missing_is_said_once()
    {
        content.Open(Folder("program"));
        Assert.Null(content.Picture("unicorn"));
        Assert.Null(content.Picture("unicorn"));
        Assert.Null(content.Sound("unicorn"));
        Assert.Equal(["There is no picture named \"unicorn\".", "There is no sound named \"unicorn\"."], log);
    }

    [Fact]
    public void A_folder_opened_later_answers_first_until_it_is_closed()
    {
        var extra = Folder("extra", ("apple.png", Png(20, 20)), ("pear.png", Png(5, 5)));
        content.Open(Folder("program", ("apple.png", Png(10, 10))));
        var old = content.Picture("apple");
        content.Open(extra);
        Assert.Equal(20, content.Picture("apple")!.Width);
        Assert.Equal(["apple", "pear"], content.Names(""));
        content.Close(extra);
        Assert.Same(old, content.Picture("apple"));
        Assert.Null(content.Picture("pear"));
    }

    [Fact]
    public void A_picture_that_was_damaged_after_packing_is_painted_instead()
    {
        var folder = Folder("program", ("apple.png", Png(40, 40)), ("tap.wav", Wave(22050)));
        ContentIndex.Write(folder, ContentIndex.Scan(folder, log.Add));
        File.WriteAllText(Path.Combine(folder, "apple.png"), "no picture");
        File.WriteAllText(Path.Combine(folder, "tap.wav"), "RIFF, but no sound");
        content.Open(folder);

        Assert.NotEqual(default, Painted(content.Picture("apple")!).GetPixel(20, 20));
        Painted(content.Picture("apple")!);
        Assert.Null(content.Sound("tap")!.Samples);
        Assert.Null(content.Sound("tap")!.Samples);
        Assert.Equal(0.5f, content.Sound("tap")!.Length);
        Assert.Equal(2, log.Count);
    }

    [Theory]
    [InlineData("../secret.txt")]
    [InlineData("a/../../secret.txt")]
    [InlineData("/secret.txt")]
    [InlineData(@"..\secret.txt")]
    [InlineData("C:/secret.txt")]
    public void No_entry_leads_out_of_the_folder(string path)
    {
        var folder = Folder("bundle", ("index.txt", System.Text.Encoding.UTF8.GetBytes($"{path}\t0\t0\nnice.txt\t0\t0\n")));
        content.Open(folder);
        Assert.Equal(["nice"], content.Names(""));
        Assert.Single(log);
    }

    [Fact]
    public void A_damaged_file_does_not_keep_a_folder_closed()
    {
        content.Open(Folder("program", ("apple.png", [1, 2, 3]), ("tap.wav", [.. "RIFF"u8]), ("hum.ogg", [.. "OggS"u8, 0, 9]), ("pear.png", Png(5, 5))));
        Assert.Equal(["pear"], content.Names(""));
        Assert.Equal(3, log.Count);
    }

    private string Folder(string name, params (string Path, byte[] File)[] files)
    {
        var folder = Directory.CreateDirectory(Path.Combine(root, name)).FullName;
        foreach (var (path, file) in files)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, path))!);
            File.WriteAllBytes(Path.Combine(folder, path), file);
        }
        return folder;
    }

    private static byte[] Wave(int rate) => SoundFile.WriteWave(new(new short[rate / 2], rate, 1));

    private static byte[] Png(int width, int height)
    {
        using var bitmap = new SKBitmap(width, height);
        bitmap.Erase(SKColors.Red);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    private static SKBitmap Painted(Picture picture)
    {
        var bitmap = new SKBitmap((int)picture.Width, (int)picture.Height);
        using var canvas = new SKCanvas(bitmap);
        picture.Paint(canvas);
        return bitmap;
    }
}
