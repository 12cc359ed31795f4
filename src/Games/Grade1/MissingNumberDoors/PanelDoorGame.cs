using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>The show that cuts from the room to the control panel beside the door, and makes its tiles anew for each question.</summary>
public abstract class PanelDoorGame : DoorGame
{
    /// <summary>So far below the room stands the view of the control panel.</summary>
    public const float CloseUp = 3000;
    private const int KeysMargin = 115, SentenceMargin = 200;

    public SceneObject panel_Game, controlPanel_Panel, controlPanel_Part1, particles_Part1, particles_Part2, plateOnWall;
    public SceneObject node1, node_Parent1, answer_Node, answer_Parent, submission_Object;
    public Label node_Parent2, answer_label;
    public Animator spy, guard;
    public Widget spy_Arm, spy_Hand;
    public PositionTween door1, door2;
    public Tween answer_HologramBg, answer_HologramBgUI;

    private List<AnswerNode_P242> tiles = [];

    public override IReadOnlyList<AnswerKey> Keys => tiles;

    public override Label Display => answer_label;

    /// <summary>How far below a tile's row the hand is aimed.</summary>
    public abstract int HandDrop { get; }

    protected PositionTween Hand => spy_Hand.Object.Get<PositionTween>();

    private PositionTween GuardStep => guard.Object.Get<PositionTween>();

    /// <summary>Brings the hero to the control panel.</summary>
    /// <returns>The seconds it takes.</returns>
    protected abstract float RunIn();

    /// <summary>Sets the hero off towards the door.</summary>
    /// <returns>The seconds that the two are watched before the feedback.</returns>
    protected abstract float RunOn(bool isRight);

    protected override void Question_SetUp(string[] choices)
    {
        node_Parent1.Active = !HasMonster;
        DealCharacters(Asked.First);
        node_Parent2.ShowSum(Asked.Second);
        tiles = [.. choices.Select(_ => answer_Node.Copy(answer_Parent).Get<AnswerNode_P242>())];
        foreach (var (i, tile) in tiles.Index())
        {
            Place(tile, tile.face, tile.label, i, choices.Length, spy_Arm.Width - KeysMargin, choices[i]);
            tile.face.Picture = DoorArt.Key(i, tile.face.Width);
        }
        submission_Object.Show();
        answer_label.Text = "?";
        foreach (var tween in controlPanel_Panel.All<Tween>().Concat([GuardStep, door1, door2]))
            tween.Reset();
        controlPanel_Part1.Show();
        plateOnWall.Show();
        guard.Play("Idle");
    }

    protected override IEnumerator<Wait> Anim_Start()
    {
        SoundAlarm(true);
        yield return RunIn();
        yield return 0.25f;
        yield return ViewPanel(true);
        PlaySound(audio_RemovePanel);
        yield return controlPanel_Panel.Get<ScaleTween>().Forward().Duration;
        particles_Part1.Active = particles_Part2.Active = true;
        yield return controlPanel_Panel.Get<RotationTween>().Forward().Duration / 2;
        controlPanel_Part1.Hide();
        plateOnWall.Hide();
        yield return controlPanel_Panel.Get<PositionTween>().Forward().Duration + 0.25f;
        yield return Wait.For(RunKeypad(true));
        SoundAlarm(false);
    }

    protected override IEnumerator<Wait> Anim_Submit(bool isRight)
    {
        PlaySound(audio_Beep);
        yield return Wait.For(RunKeypad(false));
        yield return ViewPanel(false);
        TryDoor(isRight, spy);
        if (isRight)
        {
            yield return 0.6f;
            PlaySound(audio_DoorOpening);
            door2.Forward();
            yield return door1.Forward().Duration;
        }
        GuardStep.Restart();
        guard.Play(Cast.GuardComes);
        spy.Play(isRight ? Cast.Succeed : "Idle");
        var watched = RunOn(isRight);
        if (!isRight)
        {
            yield return 0.01f;
            spy.Play(Cast.Fail);
            guard.Play(Cast.GuardCatches);
        }
        if (watched > 0)
            yield return isRight ? watched : ReadAnswer(watched);
        particles_Part1.Active = particles_Part2.Active = false;
        node_Parent1.DestroyChildren();
        answer_Parent.DestroyChildren();
        tiles = [];
    }

    protected override void Solve(string answer)
    {
        node_Parent2.ShowSum(Asked.Second, answer);
        foreach (var (tile, _) in node_Parent1.Children.Zip(Asked.First).Where(pair => pair.Second == '?'))
            tile.Get<CharacterTile>().label.ShowSum("?", answer);
    }

    /// <summary>Sends the hand from below the stage to this tile.</summary>
    /// <returns>The seconds it takes.</returns>
    protected float Reach(AnswerKey key)
    {
        var (place, tile) = (key.Object.LocalPosition, tiles[0].Object.Get<Widget>());
        var x = place.X + tile.Width / 2 - spy_Hand.Height / 4 - 50;
        (Hand.From, Hand.To) = (new(x, -2000, 0), new(x, place.Y - spy_Hand.Width / 2 - tile.Height - HandDrop, 0));
        return Hand.Restart().Duration;
    }

    private IEnumerator<Wait> RunKeypad(bool opens) =>
        RunKeypad(opens, spy_Arm.Object.Get<PositionTween>(), answer_HologramBg, answer_HologramBgUI);

    private float ViewPanel(bool isNear)
    {
        panel_Game.LocalPosition = new(0, isNear ? CloseUp : 0, 0);
        Cut();
        return 0.5f;
    }

    private void DealCharacters(string sentence)
    {
        var room = controlPanel_Panel.Parent!.Get<Sprite>().Width - SentenceMargin;
        Sprite? number = null;
        foreach (var (i, character) in sentence.Replace('x', '×').Index())
        {
            var tile = node1.Copy(node_Parent1).Get<CharacterTile>();
            var face = tile.face;
            Place(tile, face, tile.label, i, sentence.Length, room, Sums.Write($"{character}"));
            if (number is not null && char.IsDigit(character))
            {
                // The digits of one number share a face, or 20 would be read as 2 and 0.
                number.Width += (int)(face.Width * 1.1f);
                number.At(number.Width / 2f, 0);
                tile.label.Object.LocalPosition -= new Vector3(face.Width * 0.25f, 0, 0);
                face.Object.Hide();
            }
            else
                number = char.IsDigit(character) ? face : null;
        }
    }

    /// <summary>Puts a tile into its row, in which so many share the room. It stands on its left edge.</summary>
    private static void Place(Behaviour tile, Sprite face, Label label, int index, int count, int room, string text)
    {
        var width = (int)(room / (count * 1.1f));
        tile.Object.X = width * 0.05f - room / 2 + index * width * 1.1f;
        tile.Object.Get<Widget>().Width = width;
        face.At(width / 2f, 0).Width = width;
        label.At(width / 2f, label.Object.Y).Text = text;
        label.Width = Math.Min(label.Width, width);
        tile.Object.Show();
    }
}
