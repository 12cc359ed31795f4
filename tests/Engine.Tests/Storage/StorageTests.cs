using System.Text;

namespace Tolvik.Engine.Tests.Storage;

public sealed class StorageTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-storage-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private RunningGame Start() => new(new() { DataFolder = folder });

    private string InFolder(string name) => Path.Combine(folder, name);

    [Fact]
    public void Settings_outlive_the_game_and_keep_their_kinds()
    {
        using (Start())
        {
            StoredSettings.SetInt("most", int.MaxValue);
            StoredSettings.SetFloat("third", 1 / 3f);
            StoredSettings.SetFloat("nothing", float.NaN);
            StoredSettings.SetText("name", "Zoë \"七\"\n");
            StoredSettings.SetText("gone", "x");
            StoredSettings.Delete("gone");
        }
        using (Start())
        {
            Assert.Equal(int.MaxValue, StoredSettings.GetInt("most"));
            Assert.Equal(1 / 3f, StoredSettings.GetFloat("third"));
            Assert.Equal("Zoë \"七\"\n", StoredSettings.GetText("name"));
            Assert.Equal("none", StoredSettings.GetText("most", "none"));
            Assert.Equal(7, StoredSettings.GetInt("third", 7));
            Assert.False(StoredSettings.Has("gone") || StoredSettings.Has("nothing"));
            StoredSettings.DeleteAll();
        }
        using (Start())
            Assert.False(StoredSettings.Has("most"));
    }

    [Fact]
    public void A_save_cut_off_anywhere_leaves_the_old_values()
    {
        using (Start())
            StoredSettings.SetText("coins", "old");
        // What a power cut in the middle of writing leaves behind.
        File.WriteAllText(InFolder("settings.json.draft"), "{ \"coins\": \"ne");
        using (Start())
        {
            Assert.Equal("old", StoredSettings.GetText("coins"));
            StoredSettings.SetText("coins", "new");
        }
        // The new file can't be made at all.
        Directory.CreateDirectory(InFolder("settings.json.draft"));
        using (var game = Start())
        {
            StoredSettings.SetText("coins", "newest");
            StoredSettings.Commit();
            Assert.Contains(game.LogEntries, entry => entry.Level == LogLevel.Error);
            Assert.Equal("newest", StoredSettings.GetText("coins"));
        }
        using (Start())
            Assert.Equal("new", StoredSettings.GetText("coins"));
    }

    [Fact]
    public void A_file_that_somebody_holds_for_a_moment_is_written_all_the_same()
    {
        // A folder in the file's place refuses as one does that a virus scanner reads. On a busy machine it may go too late.
        Assert.Contains(true, Enumerable.Range(0, 20).Select(turn =>
        {
            var held = Directory.CreateDirectory(InFolder("held")).FullName;
            Task.Delay(20).ContinueWith(_ => Directory.Delete(held), TaskScheduler.Default);
            return new SafeFile(held, null).Write("new"u8);
        }));
        Assert.Equal("new", File.ReadAllText(InFolder("held")));
    }

    /// <summary>One test, since all files of a program share one patience. The last wait uses it up.</summary>
    [Fact]
    public void What_another_program_holds_is_waited_for_and_keys_are_never_made_anew_meanwhile()
    {
        Secrets LoadKeys() => Secrets.LoadOrCreate(InFolder("secrets.json"));
        void Hold(string files, double seconds)
        {
            var held = Directory.GetFiles(folder, files).Select(file => new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None)).ToList();
            Task.Delay(TimeSpan.FromSeconds(seconds)).ContinueWith(_ => held.ForEach(file => file.Dispose()), TaskScheduler.Default);
        }

        var keys = LoadKeys();
        using (Start())
            StoredSettings.SetText("coins", "100");
        Hold("settings.*", 0.5);
        using (var game = Start())
        {
            Assert.Equal("100", StoredSettings.GetText("coins"));
            Assert.Empty(game.LogEntries);
        }

        Hold("secrets.*", 4);
        Assert.Equal(keys, LoadKeys());
        Assert.Equal(4, Directory.GetFiles(folder).Length);
    }

    [Fact]
    public void Where_nothing_can_be_kept_the_game_says_so_and_plays_on()
    {
        File.WriteAllText(InFolder("taken"), "a file, no folder");
        using var game = new RunningGame(new() { DataFolder = InFolder("taken/data") });
        StoredSettings.SetInt("a", 2);
        StoredSettings.Commit();
        game.Frame(new());
        Assert.Equal(2, StoredSettings.GetInt("a"));
        Assert.Equal(2, game.LogEntries.Count(entry => entry.Level == LogLevel.Error));
    }

    [Theory]
    [InlineData("settings.json", "{ \"a\": 1,")]
    [InlineData("settings.json", "[1]")]
    [InlineData("settings.json", "")]
    [InlineData("store.bin", "short")]
    [InlineData("store.bin", "long enough to hold a mark, but written by nobody who knows the key")]
    public void A_broken_file_is_kept_aside_and_the_game_goes_on(string name, string content)
    {
        File.WriteAllText(InFolder(name), content);
        using (var game = Start())
        {
            EncryptedStore.Open("password", "salt");
            Assert.Equal(0, StoredSettings.GetInt("a") + EncryptedStore.GetInt("a"));
            Assert.Single(game.LogEntries, entry => entry.Level == LogLevel.Error);
            StoredSettings.SetInt("a", 2);
            EncryptedStore.SetInt("a", 2);
        }
        Assert.Equal(content, File.ReadAllText(InFolder(name + ".broken")));
        using (Start())
        {
            EncryptedStore.Open("password", "salt");
            Assert.Equal(4, StoredSettings.GetInt("a") + EncryptedStore.GetInt("a"));
        }
    }

    [Fact]
    public void The_encrypted_store_can_neither_be_read_nor_changed_from_outside()
    {
        using (Start())
        {
            EncryptedStore.SetText("early", "nobody opened it yet");
            EncryptedStore.Open("password", "salt");
            EncryptedStore.SetText("mia_AllGameResults", "three stars");
            EncryptedStore.Commit();
            Assert.False(EncryptedStore.Has("early"));
        }
        var content = File.ReadAllBytes(InFolder("store.bin"));
        Assert.DoesNotContain("mia", Encoding.Latin1.GetString(content));
        using (Start())
        {
            EncryptedStore.Open("password", "salt");
            Assert.Equal("three stars", EncryptedStore.GetText("mia_AllGameResults"));
        }
        content[^1] ^= 1;
        File.WriteAllBytes(InFolder("store.bin"), content);
        File.WriteAllBytes(InFolder("store.bin.copy"), content);
        using (Start())
        {
            EncryptedStore.Open("password", "salt");
            Assert.False(EncryptedStore.Has("mia_AllGameResults"));
        }
    }

    [Fact]
    public void Data_files_stay_in_their_folder()
    {
        using var game = Start();
        Assert.Null(DataFiles.Read("/PendingPost.txt"));
        Assert.True(DataFiles.Append("/PendingPost.txt", "é"));
        Assert.True(DataFiles.Append("/PendingPost.txt", "\n"));
        Assert.Equal("é\n"u8.ToArray(), File.ReadAllBytes(InFolder("PendingPost.txt")));
        Assert.True(DataFiles.Write("savefile/profiles.list", "x"));
        if (!OperatingSystem.IsWindows())
        {
            // A folder that was restored from a read-only place.
            File.SetUnixFileMode(InFolder("savefile"), UnixFileMode.UserRead | UnixFileMode.UserExecute);
            Assert.True(DataFiles.Write("savefile/profiles.list", "y"));
            Assert.True(File.GetUnixFileMode(InFolder("savefile")).HasFlag(UnixFileMode.UserWrite));
        }
        Assert.Throws<ArgumentException>(() => DataFiles.Write("../outside.txt", "x"));
        Assert.Throws<ArgumentException>(() => DataFiles.Read($"../{Path.GetFileName(folder)}-2/x"));
    }
}
