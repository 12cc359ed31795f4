using Tolvik.Screens.Accounts;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Accounts;

public sealed class DeviceProfilesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-profiles-").FullName;

    private string Stored => Path.Combine(folder, DeviceProfiles.FileName);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Cards_keep_their_order_and_only_remembered_passwords_are_handed_out()
    {
        using (Start())
        {
            Assert.False(DeviceProfiles.HasFile);
            foreach (var (id, name, role) in new[] { ("1", "mia", "teacher"), ("2", "twin", "parent"), ("3", "twin", "parent"), ("4", "小明", "parent") })
                DeviceProfiles.Add(DeviceProfiles.userprofile.Of(new() { id = id, username = name, user_role = role, nickname = "Brave Koi", first_name = "Anonymous" }, "moon" + id));
            Assert.Equal(("", "moon2"), (DeviceProfiles.returnProfilePassword("mia"), DeviceProfiles.returnProfilePassword("twin")));
        }
        // The next start changes the profiles before it has read any.
        using (Start())
        {
            DeviceProfiles.AddProfileFromParentPortal("1", "key", "mila", "star", "2", "avatar2", "parent");
            DeviceProfiles.Remove("twin");
            DeviceProfiles.Remember("小明", null);
        }
        using (Start())
        {
            Assert.Equal([("mila", "star", true), ("小明", "", false)], DeviceProfiles.All.Select(card => (card.UserName, card.Password, card.Remember)));
            Assert.Equal("Brave Koi", DeviceProfiles.All[0].Name());
        }
    }

    [Theory]
    [InlineData("""{"profiles":[{"UserID":"1","Par""")]
    [InlineData("""{"profiles":[null]}""")]
    [InlineData("""{"$type":"System.IO.FileInfo","profiles":[{}]}""")]
    public void A_broken_file_is_kept_aside_and_no_card_is_lost(string broken)
    {
        using (Start())
            DeviceProfiles.AddProfileFromParentPortal("1", "key", "mia", "moon", "1", "avatar1", "parent");
        File.WriteAllText(Stored, broken);
        using (Start())
            Assert.Equal("moon", DeviceProfiles.returnProfilePassword("mia"));
        Assert.Equal(broken, File.ReadAllText(Stored + ".broken"));
    }

    [Fact]
    public void A_password_in_the_clear_is_read_and_then_enciphered_and_one_under_other_keys_is_asked_for()
    {
        static string Entry(string name, string password) =>
            $$"""{"UserID":"{{name}}","ParentID":"","UserName":"{{name}}","Password":"{{password}}","Grade":"1","Origin":"","AvatarId":"","Remember":true}""";
        Directory.CreateDirectory(Path.GetDirectoryName(Stored)!);
        File.WriteAllText(Stored, $$"""{"profiles":[{{Entry("mia", "moon-and-star")}},{{Entry("leo", "sealed:" + new string('A', 48))}}]}""");
        using var stage = Start();
        Assert.Equal([("moon-and-star", true), ("", false)], DeviceProfiles.All.Select(card => (card.Password, card.Remember)));
        DeviceProfiles.EditProfileList("leo", "leon", "sun");
        Assert.DoesNotContain("moon-and-star", File.ReadAllText(Stored));
    }

    private PlayStage Start() => new PlayStage(dataFolder: folder).Open("Gallery.AccountLoading");
}
