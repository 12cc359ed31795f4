using Tolvik.Engine;

namespace Tolvik.Game.Contract;

/// <summary>A worn outfit as it is posted to the service.</summary>
public sealed record Avatar
{
    public Avatar_Skin skin { get; init; } = new(null, new(new(), new(), new()));
    public Avatar_Hat hat { get; init; } = new(null, new(new(), new()));
    public Avatar_Eye eye { get; init; } = new(null, new(new(), new()));
    public Avatar_Clothes clothes { get; init; } = new(null, new(new(), new(), new(), new(), new(), new()));

    /// <param name="ids">Of hat, eyes, skin and clothes.</param>
    /// <param name="worn">A Zivorero that is dressed in them.</param>
    public static Avatar Of(IReadOnlyList<string> ids, TolvikMulti_ZivoreroParts worn)
    {
        static PartPath In(Sprite slot) => PartPath.Of(slot.Picture);
        return new()
        {
            hat = new(ids[(int)PartType.Hat], new(In(worn.hat), In(worn.helmet))),
            eye = new(ids[(int)PartType.Eye], new(In(worn.eye), In(worn.eyeBrow))),
            skin = new(ids[(int)PartType.Skin], new(In(worn.body), In(worn.armL), In(worn.legL))),
            clothes = new(
                ids[(int)PartType.Clothes], new(In(worn.shirt), In(worn.pants), In(worn.sleeveL), In(worn.shoesL), In(worn.front), In(worn.back))),
        };
    }
}

public sealed record Avatar_Skin(string? id, SkinParts parts);

public sealed record Avatar_Hat(string? id, HatParts parts);

public sealed record Avatar_Eye(string? id, EyeParts parts);

public sealed record Avatar_Clothes(string? id, ClothesParts parts);

public sealed record SkinParts(PartPath body, PartPath arm, PartPath leg);

public sealed record HatParts(PartPath hat, PartPath helmet);

public sealed record EyeParts(PartPath eye, PartPath eyebrow);

public sealed record ClothesParts(PartPath shirt, PartPath pants, PartPath sleeve, PartPath shoe, PartPath front, PartPath back);

/// <summary>Both are null for an empty slot.</summary>
public sealed record PartPath(string? path = null, string? name = null)
{
    public static PartPath Of(Picture? picture) => picture is null ? new() : new(picture.Name + ".png", picture.Name);
}
