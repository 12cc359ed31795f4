using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Hub;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Hub;

[Scene("Test.Zivorero")]
public sealed class ZivoreroScene : GameDesign
{
    protected override void Build() => Zivorero("zivorero", 0, -300);
}

public class DressingTests
{
    [Fact]
    public void A_style_word_finds_its_own_part_and_the_presets_are_free()
    {
        var all = Hub_PartsList.All;
        var words = all.Parts.Select(part => part.id.Split('_')[1]).ToArray();
        Assert.All(words, word => Assert.Single(words, other => other.Contains(word)));
        Assert.Equal(all.list_ClothesM.Select(part => (part.id, part.price)), all.list_ClothesF.Select(part => (part.id, part.price)));
        var hats = TolvikMulti_PartsList.Of(all.list_Hats, part => part.hat);
        Assert.All(all.list_Hats, part => Assert.Same(part.hat, hats.GetPartSpriteByString(part.id[2..])));
        Assert.Null(hats.GetPartSpriteByString("Lime"));
        Assert.All(ZivoreroOutfit.Presets.SelectMany(outfit => outfit.arr_CurrentClothes), id => Assert.Equal(0, all.Find(id)?.price));
    }

    [Fact]
    public void Parts_are_put_on_in_any_order_and_what_is_unknown_changes_nothing()
    {
        using var stage = new PlayStage().Open("Test.Zivorero");
        var zivorero = stage.Find<TolvikMulti_ZivoreroParts>();
        Hub_ChangeClothes.SetCharSprites(zivorero, ["S_Gold", "C_Rocket", "H_Orbit", "E_Specs"], "M");
        Assert.Equal(("H_Orbit_helmet", "S_Gold_arm"), (zivorero.helmet.Picture?.Name, zivorero.armR.Picture?.Name));
        Assert.Equal("C_Rocket_M_back", zivorero.back.Picture?.Name);

        Hub_ChangeClothes.SetCharSprites(zivorero, ["H_Crown", "E_Nothing", "socks", "C_Rain"], "");
        Assert.Contains(stage.Game.LogEntries, entry => entry.Text == "Unknown Part ID: socks");
        var posted = JsonNode.Parse(GameJson.Write(Avatar.Of(["H_Crown", "E_Specs", "S_Gold", "C_Rain"], zivorero)))!;
        Assert.Equal(["skin", "hat", "eye", "clothes"], posted.AsObject().Select(group => group.Key));
        Assert.Equal(
            """{"id":"H_Crown","parts":{"hat":{"path":"H_Crown_hat.png","name":"H_Crown_hat"},"helmet":{"path":null,"name":null}}}""",
            posted["hat"]!.ToJsonString());
        string? Name(string group, string part) => (string?)posted[group]!["parts"]![part]!["name"];
        Assert.Equal(("E_Specs_eyebrow", "C_Rain_F_pants", null), (Name("eye", "eyebrow"), Name("clothes", "pants"), Name("clothes", "back")));
    }

    [Theory]
    [InlineData(null, 3, 6), InlineData("2", 2, 2), InlineData("avatar5", 5, 5), InlineData("999", 3, 6), InlineData("default", 3, 6)]
    public void Who_has_no_picture_gets_the_usual_one_in_play_and_the_blank_on_a_card(string? avatar, int inPlay, int onCard)
    {
        using var stage = new PlayStage().Open("Test.Zivorero");
        if (avatar is not null)
            StoredSettings.SetText("AvatarID", avatar);
        var sprite = new SceneObject("picture", stage.Find("zivorero")).Add<Sprite>();
        sprite.Width = 100;
        sprite.Object.Add<AvatarSelector>();
        stage.Frames(2);
        Assert.Equal(($"imgAvatar{inPlay}@sprite", $"imgAvatar{onCard}@sprite"), (sprite.Picture?.Name, AvatarPictures.Of(avatar).Name));
    }
}
