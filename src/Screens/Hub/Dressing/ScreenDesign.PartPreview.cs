/*
 * Builds the figure on which a preview shows parts, as a small tree of sprites. Helmet, face, body
 * and shirt stand directly in the figure, and the slots that belong with each hang inside it, so
 * that they move with it. Slot takes a sprite for a layer and sets its depth, On puts such a slot
 * into a holder, and Pair does this for the left and the right side. The sprites are handed to the
 * preview's fields.
 */
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Screens.Hub;

namespace Tolvik.Screens;

public abstract partial class ScreenDesign
{
    /// <summary>The depth of what lies over a preview.</summary>
    private const int OverPreview = 2 + (int)ZivoreroLayer.Helmet;

    /// <summary>Empty until it is shown a part.</summary>
    protected T PreviewOfPart<T>(string name, float x, float y, float size) where T : PartPreview, new()
    {
        var preview = Part<T>(name, x, y);
        preview.size = size;
        using var _ = Inside(preview);
        using var __ = Inside(preview.figure = Group("figure"));

        var head = preview.item_Helmet = Slot(ZivoreroLayer.Helmet);
        (preview.headUnderHat, preview.eyesUnderHat) = (On(head, ZivoreroLayer.Body), On(head, ZivoreroLayer.Eye));
        preview.item_Hat = On(head, ZivoreroLayer.Hat);

        var face = preview.item_Eye = Slot(ZivoreroLayer.Body);
        (preview.item_Iris, preview.item_Eyebrow) = (On(face, ZivoreroLayer.Eye), On(face, ZivoreroLayer.EyeBrow));

        var body = preview.item_Body = Slot(ZivoreroLayer.Body);
        (preview.item_ArmL, preview.item_ArmR) = Pair(body, ZivoreroLayer.Arm);
        (preview.item_LegL, preview.item_LegR) = Pair(body, ZivoreroLayer.Leg);
        preview.eyesOnSkin = On(body, ZivoreroLayer.Eye);

        var shirt = preview.item_Shirt = Slot(ZivoreroLayer.Shirt);
        preview.item_Pants = On(shirt, ZivoreroLayer.Pants);
        (preview.item_SleeveL, preview.item_SleeveR) = Pair(shirt, ZivoreroLayer.Sleeve);
        (preview.item_ShoeL, preview.item_ShoeR) = Pair(shirt, ZivoreroLayer.Shoe);
        (preview.item_Front, preview.item_Back) = (On(shirt, ZivoreroLayer.Front), On(shirt, ZivoreroLayer.Back));
        return preview;

        // The depth follows from the layer, so a helmet gets 1 + Helmet, one less than
        // OverPreview.
        Sprite Slot(ZivoreroLayer layer, bool isRight = false) => ZivoreroSlot(layer, isRight).Deep(1 + (int)layer);

        Sprite On(Sprite holder, ZivoreroLayer layer, bool isRight = false)
        {
            using var _ = Inside(holder);
            var slot = Slot(layer, isRight);
            // The slot comes with its place in the figure, but now counts from its holder. With
            // the holder at (0, 50), a slot meant for (20, 80) becomes (20, 30) and so stays where
            // it was.
            slot.Object.LocalPosition -= holder.Object.LocalPosition;
            return slot;
        }

        (Sprite Left, Sprite Right) Pair(Sprite holder, ZivoreroLayer layer) => (On(holder, layer), On(holder, layer, isRight: true));
    }
}
