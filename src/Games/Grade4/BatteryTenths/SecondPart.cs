using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade4.BatteryTenths;

/// <summary>What the right battery is then used for. It lies beside the machine, and the view moves there.</summary>
public abstract class SecondPart : Behaviour
{
    public GoButton button_Submit;
    public Hero hero;

    /// <summary>The game's card, which says what was wrong while the right answer comes in its place.</summary>
    public Label card;

    [NotCopied] protected TenthsTask Asked { get; private set; }

    /// <summary>Under the task's card, when the view has moved here.</summary>
    public abstract string Task { get; }

    public abstract bool HasAnswer { get; }

    public abstract bool IsRight { get; }

    /// <summary>For the record.</summary>
    public abstract string Answer { get; }

    /// <summary>What the hand shows to a child who waits.</summary>
    public abstract Gesture NextMove { get; }

    /// <summary>What it shows in the tutorial, until the answer is right.</summary>
    public abstract Gesture? RightMove { get; }

    /// <summary>Whether this level has the second part. Without it, the battery is the answer.</summary>
    public virtual bool IsAskedAt(int level) => true;

    public abstract TenthsTask Read(ResponseQuestion_P301 record, int level);

    /// <summary>How the machine writes what the battery has to hold.</summary>
    public abstract string Wish(TenthsTask task, bool hasTwoPlaces);

    /// <summary>Writes the heading of the panel with the right answer.</summary>
    public abstract void Explain(Label heading);

    /// <summary>What was asked, solved.</summary>
    public abstract string Solved { get; }

    /// <summary>The tutorial's question, with small numbers in the same parts as those of the level.</summary>
    public abstract ResponseQuestion_P301 BuiltIn(int level);

    public void Prepare(TenthsTask task, int level)
    {
        Asked = task;
        Clear(level);
    }

    public abstract IEnumerator<Wait> BringIn();

    public abstract IEnumerator<Wait> ShowOutcome(bool isRight);

    protected abstract void Clear(int level);
}
