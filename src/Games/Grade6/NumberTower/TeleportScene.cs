/*
 * Builds a traveller from a hero, a pot and four particle effects, and hands them over as one
 * component. All but the hero start hidden; the component's routines show, replay and hide them
 * later. Its HideAll goes through all six fields, so each has to be filled here.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.NumberTower;

/// <summary>A scene through which somebody is teleported.</summary>
abstract class TeleportScene<TGame> : GameScene<TGame> where TGame : GameManager_Tolvik
{
    /// <summary>With the lights and clouds of the teleporter, all as large as he is.</summary>
    /// <param name="y">Of his feet.</param>
    protected Zivorero_ZodavevideZ Traveller(string name, Cast.Creature who, int height, float x = 0, float y = 0)
    {
        var traveller = Part<Zivorero_ZodavevideZ>(name, x, y);
        // Open until the method returns, so the parts below are placed from his feet.
        using var _ = Inside(traveller);
        // At a height of 235 the scale is 1; at 470 it is 2, with the middle at 188.
        var (middle, scale) = (height * 0.4f, height / 235f);
        var fault = Part<ParticleSystem>("fault", 0, 20).Smoke();
        (fault.Area, fault.Colors) = (new(220, 20), [0x8A84A8, 0xB4AECB]);
        traveller.faultParticle = fault.Scaled(scale).Hidden().Object;
        traveller.character = Hero(who, 0, 0, height);
        // Head and front hang on one hidden group, so showing that group brings up both.
        using (Inside(traveller.potObject = Group("pot").Hidden()))
        {
            Sprite("head", who.HeadAlone(Mood.Surprised, height), 0, height * 0.42f);
            Sprite("front", LevelArt.Pot, 0, height * 0.24f).Scaled(scale / 2);
        }
        traveller.teleportObject = Part<ParticleSystem>("teleport", 0, middle).StarBurst().Scaled(scale).Hidden().Object;
        var splash = Part<ParticleSystem>("splash", 0, middle).StarBurst();
        (splash.Pictures, splash.Colors) = ([Look.Particle(Bit.Bubble)], [Color.White, 0x8FE3FF, 0x5CC0F0]);
        traveller.splashParticle = splash.Scaled(scale).Hidden().Object;
        traveller.rainParticle = Part<ParticleSystem>("rain", 0, height * 1.9f).Confetti().Scaled(scale * 0.55f).Hidden().Object;
        return traveller;
    }
}
