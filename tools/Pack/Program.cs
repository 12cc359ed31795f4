using Tolvik.Pack;

// Usage: Pack CONTENT OUT. Gathers what the game shows and plays from the folder CONTENT into the folder OUT,
// and beside it, in "bundles", what is downloaded.
var source = Path.GetFullPath(args[0]);
var target = Path.GetFullPath(args[1]);

using var alone = await OneAtATime(target.TrimEnd('/', '\\') + ".lock");
var packages = Packages.Fetch(source);
var output = new Output(target, Console.WriteLine);
var lists = new Lists(source, output.Complain);
Pictures.Pack(lists, packages, output);
Letters.Pack(packages, output);
Sounds.Pack(lists, packages, output);
Terms.Pack(lists, output);
Silences.Pack(source, lists, output);
Narrations.Pack(source, lists, output);
Tunes.Pack(source, output);
Files.Pack(source, output);
output.Finish(complete: packages != null);
Bundles.Pack(packages, Path.Combine(Path.GetDirectoryName(target.TrimEnd('/', '\\'))!, "bundles"));

// Two builds may want to pack at the same moment; the second then finds everything done.
static async Task<FileStream> OneAtATime(string file)
{
    Directory.CreateDirectory(Path.GetDirectoryName(file)!);
    while (true)
        try
        {
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException)
        {
            await Task.Delay(100);
        }
}
