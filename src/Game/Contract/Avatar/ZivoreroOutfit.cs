using Tolvik.Engine;

namespace Tolvik.Game.Contract;

/// <param name="gender">"M" or "F": the cut of the clothes.</param>
/// <param name="arr_CurrentClothes">The ids of hat, eyes, skin and clothes.</param>
public sealed record ZivoreroOutfit(string gender, IReadOnlyList<string> arr_CurrentClothes)
{
    public const string Male = "M", Female = "F";

    /// <summary>The outfits of the five avatar pictures, in their order. They are made of free parts.</summary>
    [SameForAllGames]
    public static readonly IReadOnlyList<ZivoreroOutfit> Presets =
    [
        new(Female, ["H_Blank", "E_Round", "S_Berry", "C_Cadet"]),
        new(Male, ["H_Jock", "E_Round", "S_Sky", "C_Stripes"]),
        new(Male, ["H_Blank", "E_Round", "S_Lime", "C_Cadet"]),
        new(Female, ["H_Blank", "E_Solo", "S_Mango", "C_Stripes"]),
        new(Male, ["H_Blank", "E_Trio", "S_Plum", "C_Stripes"]),
    ];

    /// <summary>The outfit in an avatar picture; that of the usual one for any other number.</summary>
    public static ZivoreroOutfit OfAvatar(int avatar) => Presets.ElementAtOrDefault(avatar - 1) ?? Presets[AvatarPictures.Usual - 1];

    /// <summary>What a user map says is worn: the saved outfit, else that of the avatar picture.</summary>
    public static ZivoreroOutfit Of(UserMap.UserProfile? profile)
    {
        var pictured = OfAvatar(int.TryParse(profile?.avatar?.id, out var avatar) ? avatar : 0);
        return profile?.avatar_Selection is { hat.id: { } hat, eye.id: { } eyes, skin.id: { } skin, clothes.id: { } clothes } saved
            ? new(saved.gender ?? pictured.gender, [hat, eyes, skin, clothes])
            : pictured;
    }

    /// <summary>Notes in a user map what was saved since it came.</summary>
    public void KeepIn(UserMap.UserProfile? profile)
    {
        var known = Of(profile);
        if (profile is null || (known.gender == gender && known.arr_CurrentClothes.SequenceEqual(arr_CurrentClothes)))
            return;
        profile.avatar_Selection = new()
        {
            gender = gender, hat = new() { id = this[PartType.Hat] }, eye = new() { id = this[PartType.Eye] },
            skin = new() { id = this[PartType.Skin] }, clothes = new() { id = this[PartType.Clothes] },
        };
    }

    /// <summary>
    /// Changed into these parts, in any order, as far as the list has them: for ids that came from outside. What it doesn't have
    /// stays as it was.
    /// </summary>
    public ZivoreroOutfit With(string gender, IEnumerable<string?> ids)
    {
        var worn = arr_CurrentClothes.ToArray();
        foreach (var id in ids)
            if (id is not null && Hub_PartsList.All.Find(id) is not null && ZivoreroPart.KindOf(id) is { } kind)
                worn[(int)kind] = id;
        return new(gender, worn);
    }

    public string this[PartType kind] => arr_CurrentClothes[(int)kind];
}
