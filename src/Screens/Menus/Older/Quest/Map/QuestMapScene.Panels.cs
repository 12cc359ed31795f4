/*
 * Builds what lies over the map and stays put while the map moves: the corner buttons, the robot's
 * greeting and the quest panel. Build calls Buttons and QuestPanel once map and quest exist, since
 * the handlers bound here belong to those two parts. Objects that must change later are stored in
 * fields of map and quest, which show, hide or scale them while the scene runs.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

// What stands over the map.
sealed partial class QuestMapScene
{
    private const string Greeting = "Follow the path and play the games!", Quest = "The snake needs your help!";

    private void Buttons()
    {
        IconButton("back", -440, 850, Icon.Back, Target).Calls(quest.OnClickBackSpaceButton);
        var ship = Button("to the ship", -440, -850, Look.Round(Tint.Indigo), "", Target, Target).Calls(map.OnClickBackRocketButton);
        map.backRocketButtonObject = ship.Object;
        using (Inside(ship))
            Image("rocket", "rocket", 0, 8, 96);

        // The alarm rings for a quest.
        const int bellSize = 190;
        var bell = Button("quest", 420, -830, Look.Round(Tint.Red), "", bellSize, bellSize).Calls(() => quest.OnOffQuestPanel(true));
        bell.Animated().State("Call", 1.8f, clip => clip.Wobble(0, 0.7f, 12).Pulse(0, 0.7f, 1.08f)).Loop();
        using (Inside(bell))
            Image("alarm", "alarm-clock", 0, 10, 124);

        // Hidden until Quest_Prototype_QV.Start shows it, together with the upgraded ship, for a
        // level above 3 or more than two games played.
        quest.exitTriggerButtonObject = Group("way to the end", 0, -830).Hidden();
        using (Inside(quest.exitTriggerButtonObject))
        {
            var fly = Button("fly", 0, 0, Look.Go, "", 420, 210).Calls(quest.OnClickEndSceneButton);
            fly.Animated().State("Call", 1.6f, clip => clip.Pulse(0, 1.2f, 1.06f)).Loop();
            using (Inside(fly))
                Sprite("rocket", QuestArt.Rocket(170), 0, 14);
        }
        if (Installation.IsDevelopment)
            Button("test", 330, 850, Look.Grey, "LEVEL 3", 300, 120).Calls(quest.OnClickTestQuestButton);
        Guide();
    }

    /// <summary>A robot greets the child; a tap on what it says sends it away.</summary>
    private void Guide()
    {
        // The using lasts to the end of the method, so robot and bubble both become children of
        // dialogueObject and can be dismissed together.
        using var _ = Inside(map.dialogueObject = Group("guide", 0, 590));
        map.guideCharacter = Slides(Sprite("robot", Cast.Robot(Mood.Cheering, 350), -1000), -350);
        var bubble = Card("words", 1000, 10, 640, 270);
        map.guideDialogue = Slides(bubble, 170);
        Touchable(bubble);
        AddButton(bubble.Object).Calls(map.OnClickOffDialogue);
        using (Inside(bubble))
            Text("text", Greeting, 0, 6, Letters.Heading with { Size = 58 }, 570, 250);
        map.openningClip = Narrator.Line(Greeting);

        static PositionTween Slides(Component part, float x)
        {
            // The tween starts where the part was built and changes x alone: the robot goes from
            // -1000 to -350, the bubble from 1000 to 170. It is left disabled, so both wait off to
            // the side until the tween is enabled.
            var (tween, start) = (part.Object.Add<PositionTween>(), part.Object.LocalPosition);
            (tween.From, tween.To, tween.Duration, tween.Method, tween.Enabled) = (start, start with { X = x }, 0.5f, Ease.Out, false);
            return tween;
        }
    }

    private void QuestPanel()
    {
        Veil();
        quest.alarmAudioSource = Sound("ring", Resources.Sound("alarm")).Follows(AudioSettingType.SOUND_EFFECT);
        // Alarm and board share the middle of the panel. OnOffQuestPanel and
        // OnClickQuestAlarmButton scale one to 0 when the other grows, so they take turns there.
        using (Inside(quest.alarmParent = Group("alarm", 0, 80)))
        {
            Sprite("glow", Look.Glow(1000)).Tinted(0x90FFE27A);
            var clock = Image("clock", "alarm-clock", 0, 0, 560).Deep(1);
            Touchable(clock);
            AddButton(clock.Object).Calls(quest.OnClickQuestAlarmButton);
            clock.Animated().State("Ring", 1.5f, clip => clip.Wobble(0, 0.45f, 9).Wobble(0.45f, 0.45f, 9)).Loop();
            Taps(Sprite("hand", Look.Hand(210), 250, -290).Deep(2));
        }
        using var _ = Inside(quest.questBoardParent = Group("board", 0, 40));
        Card("card", 0, 0, 900, 1040);
        Image("snake", "snake", -100, 210, 420).Deep(1);
        Image("apple", "apple", 230, 120, 170).Deep(1);
        Text("words", Quest, 0, -110, Letters.Heading with { Size = 74 }, 800, 210).Deep(1);
        quest.boardClip = Narrator.Line(Quest);
        var accept = Button("accept", 0, -350, Look.Go, "", 520, 220).Calls(quest.OnClickAcceptQuestButton);
        using (Inside(accept))
            Sprite("go", Look.Sign(Icon.Play, 130, Color.White), 0, Look.Go.Lift(520, 220)).Deep(2);
        // Closing also stops the ringing and sets alarm and board back to scale 0, ready for the
        // next opening.
        IconButton("close", 400, 470, Icon.Close, Target, Tint.Red).Calls(() => quest.OnOffQuestPanel(false));
    }
}
