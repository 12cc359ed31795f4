using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>
/// A rocket loses its thrusters, and the child drags them back onto the ports that they match. When every port is filled the
/// rocket blasts off, or breaks down. What matches is up to the planet's <see cref="RocketRules"/>.
/// </summary>
public abstract partial class RocketGame : QuestionGame<ResponseQuestion_P220>
{
    public SceneObject world, rocket, astronaut, thrusters_Parent;
    public Animator rocketAnimator;
    public Hero hero;

    /// <summary>The hero in the rocket's nose, when it flies.</summary>
    public SceneObject pilot;
    public List<RocketPort> list_Ports = [];
    public List<RocketEnginNear_Thruster> list_Thrusters = [];
    public List<SceneObject> list_Explosions = [], list_Pulse = [];

    /// <summary>Rocket Factor's product.</summary>
    public Label? q_Label;

    /// <summary>There it also says what the child's factors make, until the next question.</summary>
    public Label task;
    public AudioClip? audio_Snap, audio_PowerDown, audio_PowerUp, audio_Boost, audio_Attach, audio_Explosion;

    [NotCopied] public IReadOnlyList<string> list_Questions = [], list_Answers = [];

    [NotCopied] public RocketRules Rules => field ??= RocketRules.For(planetID)!;

    /// <summary>What is being asked, in the child's language.</summary>
    [NotCopied] public RocketQuestion Asked { get; private set; } = new([]);

    public IEnumerable<RocketPort> Ports => list_Ports.Take(list_Questions.Count);

    public IEnumerable<RocketEnginNear_Thruster> Thrusters => list_Thrusters.Take(list_Answers.Count);

    /// <summary>Where the rocket waits before it flies in.</summary>
    protected abstract float RocketStart { get; }

    /// <summary>Null where the records hold no question that can be played.</summary>
    protected abstract RocketQuestion? Read(ResponseQuestion_P220 record);

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P220 question)
    {
        Question_SetUp(Read(question) ?? throw new FormatException($"Question {question.id} doesn't fit the rocket"));
        return Anim_Start();
    }

    protected override bool Judge(ResponseQuestion_P220 question) => Ports.All(Fits);

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P220 question, bool isRight) => Anim_Submit(isRight);

    public bool Fits(RocketPort port) => Rules.Fits(Asked, port.Sum, port.Thruster!.Sum);

    private void Question_SetUp(RocketQuestion question)
    {
        GameLog.Debug("Setting Up Question");
        GameLog.Debug(IsTutorial ? "Dummy Question Used" : "Question Found");
        Asked = question;
        (list_Questions, list_Answers) = Rules.Deal(Asked, CurrentLevel, GameRandom.Dice);
        (answerInt, bool_Submitting) = (0, true);
        q_Label?.Text = $"{Asked.Product}";
        hero.Object.Show();
        pilot.Hide();
        rocket.MoveTo(RocketStart, 0, 0);
        rocket.ScaleTo(1, 0);
        rocketAnimator.Play("Null");

        var places = Rules.PortPlaces(list_Questions.Count);
        foreach (var (i, port) in list_Ports.Index())
        {
            port.Object.Active = i < list_Questions.Count;
            if (!port.Object.Active)
                continue;
            port.Sum = list_Questions[i];
            port.label.Faded(Dimmed);
            port.socket.Faded(0);
            port.Tighten(false, 0);
            port.slash?.Hide();
            port.tick.Hide();
            port.At(places[i].X, places[i].Y);
        }
        var docked = Rules.DockOffset - new Vector2((RocketPort.Width + RocketEnginNear_Thruster.Width) / 2, 0);
        foreach (var (i, thruster) in list_Thrusters.Index())
        {
            thruster.Object.Hide();
            thruster.Object.SetParent(rocket, Keep.Local);
            if (i < list_Answers.Count)
                Dock(thruster, list_Answers[i], i < list_Questions.Count ? places[i] + docked : null);
        }
    }

    private void Dock(RocketEnginNear_Thruster thruster, string text, Vector2? place)
    {
        // One that has no port to come in with waits unseen for the astronaut.
        thruster.At(place?.X ?? -3000, place?.Y ?? 0).Turned(0).Scaled(Rules.PieceScale).Object.FadeTo(place is null ? 0 : 1, 0);
        thruster.Sum = text;
        thruster.label.Faded(0);
        thruster.flame.Hide();
        thruster.SetIsInteractable(false);
        thruster.Object.Show();
    }
}
