/*
 * Builds the ending as one hidden panel whose animator has two states of the same length, one for
 * the girl and one for the boy. Both states move the same hill, star, storms, dwellers and folk,
 * and differ only in the child they show. The clips are timed by the constants below: the star
 * drives the storm away at Light, the rainbow grows from Bow, and all cheer at Party. Shortly
 * before the end the clip calls the manager's endingFinished.
 */
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

// The planet's ending: the child brings the light back, and everybody wakes up.
abstract partial class StageMapScene
{
    /// <summary>
    /// In seconds from the start of the clip. Light and Party also set when each figure changes its
    /// picture, so moving them moves the sounds, words and moods together.
    /// </summary>
    private const float EndingLength = 7.5f, Light = 2.4f, Bow = 3, Party = 4.6f;

    /// <summary>
    /// Build calls this last: it needs the map and its planet to be there already.
    /// </summary>
    private void Ending()
    {
        // Hidden until the ending plays. The music below starts when it is enabled, so it waits
        // with the panel.
        var panel = Panel("ending", EndingDepth).Hidden();
        map.AnimatorEndingCutscene = panel.Animated();
        using var _ = Inside(panel);
        Blocker("blocker");
        var effects = Sound("effects").Follows(AudioSettingType.SOUND_EFFECT);
        Sound("music", Resources.Sound("music/result"), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC).PlayOnEnabled = true;

        // Depths run from the hill at -10 to the confetti at 13. The night at 3 darkens the hill
        // and the folk, while storms, child and star stay bright before it.
        Sprite("hill", StageArt.Hill(planet)).Deep(-10);
        var rays = Sprite("rays", Look.Rays(1900), 0, 420).Deep(-9).Faded(0);
        var rainbow = Sprite("rainbow", StageArt.Rainbow(1040), 0, 330).Deep(-8).Filled(FillKind.Right, 0);
        var dwellers = new[] { (-390, 60), (-205, 150), (0, 190), (205, 150), (390, 60) }.Select((place, i) =>
            Sprite($"dweller {i}", StageArt.Dweller(planet, i, Mood.Blinking, 210), place.Item1, place.Item2)).ToArray();
        // Folk makes a new array on each call, so one is kept for the pictures here and in the
        // clips.
        var folk = Folk;
        var people = folk.Select((who, i) => Sprite($"person {i}", who.Feeling(Mood.Sad, 300), (i - 1.5f) * 260, i is 1 or 2 ? -260 : -310).Deep(2)).ToArray();
        // The alpha A0 is 160 of 255, about 0.63, which is where the clips begin their fading.
        // Change both, or the night jumps as the clip starts.
        var night = Sprite("night", Look.Rectangle(8, 8), 0, 0, StageRoad.Width, 1920).Tinted(0xA0252258).Deep(3);
        var storms = new[] { (-260, 620), (270, 560), (0, 740) }.Select((place, i) =>
            Sprite($"storm {i}", StageArt.StormCloud(480), place.Item1, place.Item2).Deep(4 + i)).ToArray();
        var star = Group("star", 0, -420);
        using (Inside(star))
        {
            Sprite("glow", Look.Glow(520)).Tinted(0xD0FFF0A0).Deep(9);
            Sprite("face", Look.Star(190)).Deep(10);
        }
        // Stands where the star's flight ends: from -420 up by 980 is 560.
        var burst = Part<ParticleSystem>("burst", 0, 560).StarBurst().Deep(12).Hidden().Scaled(3);
        var confetti = Part<ParticleSystem>("confetti", 0, 300).Confetti().Deep(13).Hidden();

        foreach (var (state, who) in new[] { (GameManager_KPlanet1.GirlsEnding, KindergartenArt.Girl), (GameManager_KPlanet1.BoysEnding, KindergartenArt.Boy) })
        {
            var child = Sprite($"child {state}", who.Feeling(Mood.Happy, 460), 0, -640).Deep(8).Hidden();
            map.AnimatorEndingCutscene.State(state, EndingLength, clip =>
            {
                clip.At(0.1f, () => effects.PlayOneShot(Resources.Sound("whoosh")));
                clip.At(Light, () =>
                {
                    effects.PlayOneShot(Resources.Sound("magic"));
                    map.narrator.Say("Look, the storm is gone!");
                });
                clip.At(Party, () =>
                {
                    effects.PlayOneShot(Resources.Sound("win"));
                    map.narrator.Say("Everybody is awake!");
                });
                // A little before the end, so that the call still falls within the clip.
                clip.At(EndingLength - 0.05f, () => map.endingFinished(0.5f));

                // At 1 / Light pictures a second the first lasts 2.4 seconds. The cheering one is
                // repeated so that the four last 9.6, longer than the clip, and the first can't
                // come back.
                clip.On(child).Shown((0, true)).SlideIn(0, -700, 0, 1).Joy(Light).Joy(Party).Joy(Party + 1.4f)
                    .Pictures(1 / Light, who.Feeling(Mood.Happy, 460), who.Feeling(Mood.Cheering, 460), who.Feeling(Mood.Cheering, 460), who.Feeling(Mood.Cheering, 460));
                // Out of the child's hands, up into the sky.
                clip.On(star).Shown((0, false), (0.9f, true), (Light + 0.1f, false)).PopIn(0.9f).Offset((1.5f, 0, 0), (Light, 0, 980)).Eased(Ease.InOut);
                clip.On(burst).Shown((0, false), (Light, true));
                clip.On(night).Alpha((0, 0.63f), (Light, 0.63f), (Light + 1, 0));
                // Even storms leave to the left and odd ones to the right, after a short shake.
                foreach (var (i, storm) in storms.Index())
                    clip.On(storm).Offset((0, 0, 0), (0.6f, 12, 0), (1.2f, -12, 0), (Light, 0, 0), (Light + 0.9f, i % 2 == 0 ? -1100 : 1100, 240)).Eased(Ease.In);
                clip.On(rays).Alpha((Light, 0), (Light + 0.8f, 0.6f)).Turn((0, 0), (EndingLength, 40));
                clip.On(rainbow).Fill((Bow, 0), (Bow + 1.2f, 1)).Eased(Ease.InOut);
                foreach (var (i, dweller) in dwellers.Index())
                {
                    // One after another from the left: the first wakes at 3.2 and the fifth at
                    // 4.2, just as the rainbow is full.
                    var wakes = Bow + 0.2f + i * 0.25f;
                    clip.On(dweller).Jump(110, wakes, 0.6f).Joy(Party + i * 0.12f).Joy(Party + 1.3f + i * 0.12f)
                        .Pictures(1 / wakes, [StageArt.Dweller(planet, i, Mood.Blinking, 210), .. Enumerable.Repeat(StageArt.Dweller(planet, i, Mood.Cheering, 210), 3)]);
                }
                // All four change their faces at 2.7, but their jumps follow each other by 0.15.
                foreach (var (i, person) in people.Index())
                    clip.On(person).Jump(70, Light + 0.3f + i * 0.15f).Joy(Party + i * 0.15f).Joy(Party + 1.4f + i * 0.15f)
                        .Pictures(1 / (Light + 0.3f), [folk[i].Feeling(Mood.Sad, 300), .. Enumerable.Repeat(folk[i].Feeling(Mood.Cheering, 300), 3)]);
                clip.On(confetti).Shown((0, false), (Party, true));
            });
        }
    }
}
