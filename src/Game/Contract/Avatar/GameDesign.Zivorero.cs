using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using static Tolvik.Game.Contract.TolvikMulti_ZivoreroParts;

namespace Tolvik.Game.UiKit;

public abstract partial class GameDesign
{
    /// <summary>A player's own creature, in the usual outfit until it is dressed. It breathes and blinks.</summary>
    /// <param name="y">Where its feet stand.</param>
    protected TolvikMulti_ZivoreroParts Zivorero(string name, float x, float y, float height = 440)
    {
        var parts = Part<TolvikMulti_ZivoreroParts>(name, x, y);
        using var _ = Inside(parts);
        var dresser = Part<Hub_ChangeClothes>("size").Scaled(height / ZivoreroArt.Height);
        using var __ = Inside(dresser);
        Sprite("shadow", Look.Glow(64), 0, 0, 220, 44).Tinted(0x90120A33);
        parts.figure = Group("figure").Animated();
        using (Inside(parts.figure))
        {
            parts.back = ZivoreroSlot(ZivoreroLayer.Back);
            (parts.legL, parts.shoesL) = ZivoreroLimb(ZivoreroLayer.Leg, ZivoreroLayer.Shoe, isRight: false);
            (parts.legR, parts.shoesR) = ZivoreroLimb(ZivoreroLayer.Leg, ZivoreroLayer.Shoe, isRight: true);
            (parts.armL, parts.sleeveL) = ZivoreroLimb(ZivoreroLayer.Arm, ZivoreroLayer.Sleeve, isRight: false);
            (parts.armR, parts.sleeveR) = ZivoreroLimb(ZivoreroLayer.Arm, ZivoreroLayer.Sleeve, isRight: true);
            (parts.body, parts.pants) = (ZivoreroSlot(ZivoreroLayer.Body), ZivoreroSlot(ZivoreroLayer.Pants));
            (parts.shirt, parts.front) = (ZivoreroSlot(ZivoreroLayer.Shirt), ZivoreroSlot(ZivoreroLayer.Front));
            (parts.eye, parts.eyeBrow) = (ZivoreroSlot(ZivoreroLayer.Eye), ZivoreroSlot(ZivoreroLayer.EyeBrow));
            (parts.hat, parts.helmet) = (ZivoreroSlot(ZivoreroLayer.Hat), ZivoreroSlot(ZivoreroLayer.Helmet));
            ((PartSlot)parts.body).helmet = parts.helmet;
        }
        AddZivoreroMotions(parts);
        parts.Wear(ZivoreroOutfit.OfAvatar(AvatarPictures.Usual));
        return parts;
    }

    /// <summary>The creature of the child who plays, dressed as the user map last said.</summary>
    /// <param name="cheers">When it is first seen.</param>
    protected TolvikMulti_ZivoreroParts OwnZivorero(string name, float x, float y, float height, bool cheers = false)
    {
        var parts = Zivorero(name, x, y, height);
        parts.Object.Add(new OwnOutfit { cheers = cheers });
        return parts;
    }

    /// <summary>One layer in its place, counted from the feet of a figure 400 high.</summary>
    protected Sprite ZivoreroSlot(ZivoreroLayer layer, bool isRight = false)
    {
        var (room, joint) = (ZivoreroArt.Room(layer), ZivoreroArt.Joint(layer));
        var (x, across) = (joint.X - ZivoreroArt.Middle, (joint.X - room.Left) / room.Width);
        var slot = Part<PartSlot>($"{layer}", isRight ? -x : x, ZivoreroArt.Soles - joint.Y);
        (slot.Width, slot.Height) = ((int)room.Width, (int)room.Height);
        (slot.FlipX, slot.Pivot) = (isRight, new(isRight ? 1 - across : across, (room.Bottom - joint.Y) / room.Height));
        return slot;
    }

    /// <summary>What is worn on a limb hangs on it, and so swings with it.</summary>
    private (Sprite Limb, Sprite Worn) ZivoreroLimb(ZivoreroLayer limb, ZivoreroLayer worn, bool isRight)
    {
        var slot = ZivoreroSlot(limb, isRight);
        using (Inside(slot))
            return (slot, ZivoreroSlot(worn, isRight).At(0, 0));
    }

    private static void AddZivoreroMotions(TolvikMulti_ZivoreroParts parts)
    {
        const float breath = 3.4f, blink = 2.6f, stride = 0.6f, cheer = 1.2f;
        parts.figure
            .State(Idle, clip => clip.Breathe(breath).On(parts.eye).Stretch((0, 1, 1), (blink, 1, 1), (blink + 0.08f, 1, 0.08f), (blink + 0.2f, 1, 1)))
            .Loop()
            .State(Walk, clip =>
            {
                clip.Jump(10, 0, stride / 2).Jump(10, stride / 2, stride / 2);
                foreach (var (limb, angle) in new[] { (parts.legL, 12), (parts.legR, 12), (parts.armL, -24), (parts.armR, -24) })
                    clip.On(limb).Turn((0, angle), (stride / 2, -angle), (stride, angle));
                clip.On(parts.legL).Jump(14, 0, stride / 2).On(parts.legR).Jump(14, stride / 2, stride / 2);
            }).Loop()
            .State(Joy, clip =>
            {
                clip.Joy(0, cheer, 60);
                foreach (var (arm, angle) in new[] { (parts.armL, -70), (parts.armR, 70) })
                    clip.On(arm).Turn((0, 0), (0.25f, angle), (cheer - 0.3f, angle), (cheer, 0));
            }).Then(Idle);
    }

    private sealed class OwnOutfit : Behaviour
    {
        public bool cheers;

        protected override void Start()
        {
            var parts = Object.Get<TolvikMulti_ZivoreroParts>();
            parts.Wear(ZivoreroOutfit.Of(UserProfileManager.GetCurrentLoggedInUserMap()?.data?.profile));
            if (cheers)
                parts.figure.Play(Joy);
        }
    }

    /// <summary>Unlike a plain sprite, it isn't a white patch while it has no picture.</summary>
    private sealed class PartSlot : Sprite
    {
        /// <summary>The slot of the helmet. Only the body's slot needs it, to draw its ears in.</summary>
        public Sprite? helmet;

        protected override void Draw(in Pen pen)
        {
            if (helmet is { Picture: not null, ActiveAndEnabled: true } && BodyInHelmet() is { } tucked)
                pen.Rectangle(tucked, LocalArea, new(0, 1, 1, 0), Color);
            else if (Picture is not null)
                base.Draw(pen);
        }

        private Picture? BodyInHelmet()
        {
            var skins = Hub_PartsList.All.list_Skins;
            for (var i = 0; i < skins.Count; i++)
                if (skins[i].body == Picture)
                    return skins[i].BodyInHelmet;
            return null;
        }
    }
}
