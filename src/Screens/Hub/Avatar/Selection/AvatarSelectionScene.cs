using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using static Tolvik.Screens.Hub.AvatarSelection_Manager;

namespace Tolvik.Screens.Hub;

[Scene(GameSetting.SCENE_OF_AVATAR_SELECTION)]
sealed class AvatarSelectionScene : AvatarDesign
{
    private const float RingY = 330, Feet = -600, ArrowsY = -250;

    private AvatarSelection_Manager manager;

    protected override void Build()
    {
        var narrator = Setting();
        manager = Part<AvatarSelection_Manager>("manager");
        manager.narrator = narrator;

        GradeStep();
        PictureStep();
        NicknameStep();
        IconButton("back", -440, 860, Icon.Back, 140).Calls(manager.ButtonTappedBack).Final();
        Button("next", 0, -790, Look.Go, "NEXT##step", 520, 170).Calls(manager.TapButton1).Final();
        Confirmation();
        Complete();
    }

    private static Picture Chosen(int avatar) => Look.Paint($"chosen avatar {avatar}", Portrait, Portrait, canvas =>
    {
        canvas.Save();
        AvatarPictures.Of(avatar, Portrait).Paint(canvas);
        canvas.Restore();
        using var ring = Brush.Vertical(0, Portrait, Tint.Yellow.Upper, Tint.Orange.Lower).Stroked(24);
        canvas.DrawCircle(Portrait / 2f, Portrait / 2f, Portrait / 2f - 12, ring);
    });

    /// <summary>Fades in, says what it asks, and is hidden again when it has faded out.</summary>
    private SceneObject Step(string name, string question)
    {
        var step = Panel(name, 0).Hidden().Object;
        var fade = step.Add(new AlphaTween { From = 0, To = 1, Duration = 0.25f }).Reset();
        fade.Finished.Add(() => step.Active = !fade.Backward);
        using (Inside(step))
            Question(question, 700, Letters.Title);
        return step;
    }

    private void Arrows()
    {
        IconButton("left", -400, ArrowsY, Icon.Back, 170, Tint.Orange).Calls(manager.TapButton2);
        IconButton("right", 400, ArrowsY, Icon.Next, 170, Tint.Orange).Calls(manager.TapButton3);
    }

    private void GradeStep()
    {
        using var _ = Inside(manager.groupGradeSelection = Step("grade step", "What grade are you in?"));
        Sprite("glow", Look.Glow(460), 0, RingY, 900).Tinted(0x70FFE0A0);
        Hero(Cast.Robot, 0, Feet, 600);
        manager.panelGradeDisplay = Panel("grades", 0, 0, RingY);
        manager.panelGradeDisplay.ClipSize = new(1080, 520);
        using var __ = Inside(manager.panelGradeDisplay);
        var ring = Sprite("current", Look.Round(Tint.Orange).Up(440, 440));
        Touchable(ring).Object.Add<EventTrigger>().Calls(manager.PullGrades);
        ring.Object.Add<ChosenByDrag>();
        using (Inside(ring))
            manager.labelGradeCurrent = Text("grade", "", 0, 14, Look.Round(Tint.Orange).Letters(250), 360);
        manager.labelGradePrevious = Neighbour("previous", -380, manager.TapButton2);
        manager.labelGradeNext = Neighbour("following", 380, manager.TapButton3);

        Label Neighbour(string name, float x, Action turn)
        {
            var look = Look.Round(Tint.Indigo);
            using (Inside(Button(name, x, 0, look, "", 230, 230).Calls(turn).Object.Add<ChosenByDrag>()))
                return Text("grade", "", 0, 8, look.Letters(120), 180);
        }
    }

    private void PictureStep()
    {
        using var _ = Inside(manager.groupAvatarSelection = Step("picture step", "Pick your picture!"));
        Sprite("glow", Look.Glow(460), 0, RingY, 900).Tinted(0x70FFE0A0);
        manager.preview = Zivorero("preview", 0, Feet, 620);
        Arrows();
        using var __ = Inside(Group("row", 0, RingY - RowY));
        var row = Snapping(ScrollView("pictures", 0, RowY, 1080, 520, horizontal: true));
        manager.panelAvatarDisplay = row.Object.Get<Panel>();
        using var ___ = Inside(row);
        foreach (var avatar in Enumerable.Range(1, AvatarPictures.Count))
            Button($"{avatar}", PictureGap * (avatar - AvatarPictures.Count), 0, AvatarPictures.Of(avatar, Portrait))
                .Calls(() => manager.CenterOn(avatar)).Object.Add<AvatarSelection_AvatarAlter>().spriteSelected = Chosen(avatar);
    }

    /// <summary>Also its first and its last child can rest in the middle.</summary>
    private static ScrollView Snapping(ScrollView view)
    {
        view.KeepsInside = false;
        view.Object.Add<CenterOnChild>().Strength = 16;
        return view;
    }

    private void NicknameStep()
    {
        using var _ = Inside(manager.groupNicknameSelection = Step("nickname step", "Pick your nickname!"));
        manager.spriteNicknameInputAvatarIcon = Sprite("picture", AvatarPictures.Of(AvatarPictures.Blank, 380), 0, 410);
        using (Inside(Card("card", 0, -90, 1000, 560)))
        {
            Sprite("window", Look.Rounded(940, 150, 50), 0, 8).Tinted(Tint.Yellow.Upper);
            using var __ = Inside(Group("wheels", 0, 8 - WheelY));
            manager.scrollViewNicknameInput1 = Snapping(ScrollView("first word", -190, WheelY, 540, 450));
            manager.scrollViewNicknameInput2 = Snapping(ScrollView("second word", 275, WheelY, 380, 450));
            manager.labelNicknameItemSample = Label("word", "", 0, 0, Letters.Heading with { Size = 84 }).Hidden();
        }
        using (Inside(Button("die", 0, -510, Look.Round(Tint.Orange), "", 210, 210).Calls(manager.TapButton2)))
            Image("sign", "die", 0, 8, 140);
    }

    private void Confirmation()
    {
        using var _ = Inside(GrowingSheet(manager.groupConfirmation = Panel("confirmation", 10).Hidden().Object));
        (manager.spriteChosenAvatar, manager.labelChosenGrade, manager.labelChosenNickname) = IsThisYou(manager.TapButton2, manager.TapButton3);
    }

    private void Complete()
    {
        using (Inside(manager.groupComplete = Panel("complete", 10).Hidden().Object))
            Scenery();
        using var _ = Inside(GrowingSheet(manager.groupComplete, veil: 0.15f));
        Sprite("rays", Look.Rays(1000), 0, -100).Tinted(0x80FFE07A);
        manager.chosenZivorero = Zivorero("chosen", 0, Feet, 900);
        Text("welcome", "Welcome!", 0, 540, Letters.Golden);
        Part<ParticleSystem>("confetti", 0, 300).Confetti();
    }
}
