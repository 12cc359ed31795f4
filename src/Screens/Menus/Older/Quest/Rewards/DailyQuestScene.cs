/*
 * Builds the page on which the daily gift is opened, and hands its objects to ResultPage, which
 * runs it. Ring, icons, level and stars come from inherited methods; the chest, its lid and the
 * sticker are added here. Tweens are made disabled and hidden objects stay so until the page calls
 * for them. From here the way leads back to the map.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

[Scene(QuestScenes.Daily)]
sealed class DailyQuestScene : LevelUpDesign
{
    private const int ChestY = -520, Width = 400;

    protected override void Build()
    {
        Backdrop(Backdrops.Space(seed: 6));
        var page = Part<ResultPage>("page");
        using var _ = Inside(page);
        (page.characerLevel, page.nextSceneLevel) = (Quest_Prototype_QV.currentUserLevel, QuestScenes.Map);
        page.audioSource = Sound("rising", Resources.Sound("level-up")).Follows(AudioSettingType.SOUND_EFFECT);
        page.expCircle = Ring();
        page.characterIconImg = [.. Icons().Select(icon => Swelling(icon, 1, 1.15f, 0.1f))];
        page.levelText = Level();
        page.particleStar = Stars();

        page.openChestButton = Button("chest", 0, ChestY, QuestArt.ClosedChest(Width)).Calls(page.OpenUpChest);
        page.openChestButton.Animated().State("Call", 1.5f, clip => clip.Wobble(0, 0.6f, 7)).Loop();
        // Stands where the closed chest does, so that one can take the other's place without a
        // shift.
        using (Inside(page.chestBox = Group("open chest", 0, ChestY).Hidden()))
        {
            page.lightBox = Sprite("light", Look.Glow(900), 0, 80).Tinted(0xFFFFF0A8).Hidden().Object;
            Sprite("chest", QuestArt.Chest(Width), 0, -66).Deep(4);
            var lid = Sprite("lid", QuestArt.Lid(1, Width), 0, 112).Deep(3).Object;
            // Two tweens on the one lid, both 0.4 s long, so it tips by 36 degrees while it flies
            // up to the right. The move starts from the lid's built position, so it doesn't jump.
            var (turn, move) = (lid.Add<RotationTween>(), lid.Add<PositionTween>());
            (turn.From, turn.To, turn.Duration, turn.Enabled) = (default, new(0, 0, -36), 0.4f, false);
            (move.From, move.To, move.Duration, move.Enabled) = (lid.LocalPosition, new(170, 210, 0), 0.4f, false);
            page.boxCap = [turn, move];
            // Grows from 0 to full size, in front of chest and lid.
            page.sticker = Swelling(Image("sticker", "unicorn", 0, 190, 330).Deep(6).Hidden(), 0, 1, 0.5f);
        }
        var ok = Button("ok", 0, -780, Look.Go, "", 460, 210).Calls(page.GoNextLevel).Hidden();
        page.okButton = ok.Object;
        using (Inside(ok))
            Sprite("sign", Look.Sign(Icon.Check, 130, Color.White), 0, Look.Go.Lift(460, 210)).Deep(1);
    }

    private static ScaleTween Swelling(Sprite sprite, float from, float to, float seconds)
    {
        // BackOut goes a little past the goal and settles back, which gives the swelling its
        // bounce.
        var tween = sprite.Object.Add<ScaleTween>();
        (tween.From, tween.To, tween.Duration, tween.Method, tween.Enabled) = (new(from), new(to), seconds, Ease.BackOut, false);
        return tween;
    }
}
