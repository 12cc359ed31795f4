using Tolvik.Engine;

namespace Tolvik.Game.Contract;

/// <summary>The kinds of parts, in the order in which an outfit names them.</summary>
public enum PartType { Hat, Eye, Skin, Clothes }

/// <summary>Something that a Zivorero can wear.</summary>
/// <param name="id">The marker of its kind and a style word that lies inside no other, such as "H_Crown". Players keep it: it never changes.</param>
/// <param name="price">In coins; everybody owns what costs 0.</param>
public abstract record ZivoreroPart(string id, int price)
{
    /// <summary>Null for an id without a marker.</summary>
    public static PartType? KindOf(string id) =>
        id.Contains("H_") ? PartType.Hat : id.Contains("E_") ? PartType.Eye : id.Contains("S_") ? PartType.Skin : id.Contains("C_") ? PartType.Clothes : null;
}

public sealed record Hat(string id, int price, Picture? hat, Picture? helmet) : ZivoreroPart(id, price);

public sealed record Eye(string id, int price, Picture? eye, Picture? eyeBrow) : ZivoreroPart(id, price);

public sealed record Skin(string id, int price, Picture? body, Picture? arm, Picture? leg) : ZivoreroPart(id, price)
{
    /// <summary>The body with its ears drawn in, so that they stay behind the glass.</summary>
    public Picture? BodyInHelmet { get; init; }
}

public sealed record Clothes(string id, int price, Picture? shirt, Picture? sleeve, Picture? pants, Picture? shoe, Picture? front, Picture? back)
    : ZivoreroPart(id, price);

/// <summary>Parts in the order in which they are browsed. Clothes come in two cuts under the same ids.</summary>
public sealed record Hub_PartsList(
    IReadOnlyList<Hat> list_Hats, IReadOnlyList<Eye> list_Eyes, IReadOnlyList<Skin> list_Skins,
    IReadOnlyList<Clothes> list_ClothesM, IReadOnlyList<Clothes> list_ClothesF)
{
    /// <summary>The one list that the dressers show and the service sells.</summary>
    [SameForAllGames]
    public static readonly Hub_PartsList All =
        new(HatArt.All(), EyeArt.All(), SkinArt.All(), ClothesArt.All(Cut.Trousers), ClothesArt.All(Cut.Skirt));

    /// <summary>Each id once.</summary>
    public IEnumerable<ZivoreroPart> Parts => [.. list_Hats, .. list_Eyes, .. list_Skins, .. list_ClothesM];

    public IReadOnlyList<Clothes> ClothesFor(string gender) => gender == ZivoreroOutfit.Male ? list_ClothesM : list_ClothesF;

    public IReadOnlyList<ZivoreroPart> Of(PartType kind, string gender) =>
        kind switch { PartType.Hat => list_Hats, PartType.Eye => list_Eyes, PartType.Skin => list_Skins, _ => ClothesFor(gender) };

    /// <summary>Clothes in the cut of that gender.</summary>
    public ZivoreroPart? Find(string id, string gender) => ClothesFor(gender).LastOrDefault(clothes => clothes.id == id) ?? Find(id);

    public ZivoreroPart? Find(string id) => Parts.LastOrDefault(part => part.id == id);

    /// <summary>For an outfit whose ids are all in the list.</summary>
    public (Hat Hat, Eye Eyes, Skin Skin, Clothes Clothes) PartsOf(ZivoreroOutfit outfit)
    {
        T Worn<T>(IReadOnlyList<T> parts, PartType kind) where T : ZivoreroPart => parts.Last(part => part.id == outfit[kind]);
        return (Worn(list_Hats, PartType.Hat), Worn(list_Eyes, PartType.Eye), Worn(list_Skins, PartType.Skin),
            Worn(ClothesFor(outfit.gender), PartType.Clothes));
    }
}
