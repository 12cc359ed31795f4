using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

// The wheel's face, and the sentences that are made of its lines.
sealed partial class HighwayScene
{
    private const int WheelWidth = 560, WheelHeight = 390;

    private static readonly TextStyle Words = Letters.Heading with { Size = 56 }, Counts = Letters.Heading with { Size = 110 };

    /// <summary>Its lines stand as they do with "is equal to" chosen.</summary>
    private (SceneObject Rows, SceneObject Window, SceneObject[] Lines) WheelFace()
    {
        Sprite("lip", Look.Rounded(WheelWidth, WheelHeight, 56), 0, -14).Tinted(Tint.Blue.Lip);
        Sprite("case", Look.Rounded(WheelWidth, WheelHeight, 56)).Tinted(Tint.Blue.Lower);
        using var _ = Inside(Group("rows"));
        foreach (var relation in Relations.All)
            Sprite("row", Look.Tile(Tint.White).Up(WheelWidth - 66, 106), 0, (Relation.Equal - relation) * SignWheel.Pitch - 4);
        var window = Sprite("window", Look.Tile(Tint.Orange).Up(WheelWidth - 16, 146), 0, -5).Object;
        return (Here, window, [.. Relations.All.Select(WheelLine)]);
    }

    private SceneObject WheelLine(Relation relation)
    {
        using var _ = Inside(Part<Widget>($"{relation}", 0, (Relation.Equal - relation) * SignWheel.Pitch));
        Sprite("sign", HighwayArt.Sign(relation, Words.Color), -175).Scaled(0.9f);
        Text("words", relation.Words(), 70, 0, Words, 344, 80);
        return Here;
    }

    private Signpost Signpost()
    {
        const float apart = 205, shipY = 105, countY = -75, wheelLeaves = 0.3f;
        var counts = Counts with { Size = 170 };
        using var _ = Inside(Card("signpost", -150, WheelY - 75, 700, 450).Hidden());
        var signpost = Here.Add<Signpost>();
        signpost.left = Sprite("left", ShipArt.Ship(1, ShipColor.Red), -apart, shipY).Scaled(0.95f);
        using (Inside(signpost.sign = Sprite("sign", HighwayArt.Sign(Relation.Equal), 0, shipY).Scaled(1.15f)))
            signpost.strike = Sprite("strike", Look.Rounded(136, 17, 8)).Tinted(Tint.Red.Lower).Turned(62).Hidden().Object;
        using (Inside(Part<Widget>("solution", 0, countY).Scaled(1.8f)))
            signpost.solution = PopsIn(Sprite("sign", HighwayArt.Sign(Relation.Equal))).Hidden();
        signpost.right = Sprite("right", ShipArt.Ship(1, ShipColor.Blue), apart, shipY).Scaled(0.95f);
        signpost.right.FlipX = true;
        signpost.leftCount = Text("left count", "", -apart, countY, counts, 210, 190);
        signpost.rightCount = Text("right count", "", apart, countY, counts, 210, 190);
        Here.Animated().State("Come", clip => clip.Scale((0, 0), (wheelLeaves, 0), (wheelLeaves + 0.2f, 1.08f), (wheelLeaves + 0.3f, 1)));
        return signpost;
    }

    /// <summary>Adds the sentence to the object that is being built.</summary>
    private Sentence SentenceInOneLine()
    {
        var sentence = Here.Add<Sentence>();
        sentence.left = Text("left count", "", -335, 6, Counts, 140, 136);
        sentence.right = Text("right count", "", 335, 6, Counts, 140, 136);
        using var _ = Inside(sentence.middle = Part<Widget>("relation", 0, 6).Object);
        sentence.sign = Sprite("sign", HighwayArt.Sign(Relation.Equal), -180);
        sentence.words = Text("words", "", 85, 0, Words, 350, 80);
        return sentence;
    }
}
