using Tolvik.Engine;

namespace Tolvik.Game.Contract;

public sealed record PartData(string id, Picture? sprite);

/// <summary>The parts of one kind with one picture each, as the wardrobe browses them.</summary>
public sealed record TolvikMulti_PartsList(IReadOnlyList<PartData> list_Parts)
{
    /// <summary>One layer of each part: <c>Of(Hub_PartsList.All.list_Hats, part => part.hat)</c>.</summary>
    public static TolvikMulti_PartsList Of<T>(IEnumerable<T> parts, Func<T, Picture?> layer) where T : ZivoreroPart =>
        new([.. parts.Select(part => new PartData(part.id, layer(part)))]);

    /// <summary>The first picture whose name holds the text, such as a style word.</summary>
    public Picture? GetPartSpriteByString(string str) =>
        list_Parts.Select(part => part.sprite).FirstOrDefault(sprite => sprite?.Name.Contains(str) == true);
}
