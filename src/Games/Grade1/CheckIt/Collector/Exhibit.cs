using Tolvik.Engine;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>What a statement is about: a shape, a clock or a stone.</summary>
public abstract class Exhibit : Behaviour
{
    /// <summary>The thing itself, which comes and goes.</summary>
    public Widget thing;

    /// <summary>What a right answer puts on the shelf.</summary>
    public abstract Picture? Keepsake { get; }

    /// <summary>Takes on a question while it is out of sight.</summary>
    /// <param name="look">Any number that isn't negative. It picks colour or cut: the same number gives the same thing.</param>
    public abstract void SetUp(ResponseQuestion_CorrectCollector_New question, int look);

    /// <summary>What is really so, as a label shows it.</summary>
    public abstract string Fact(ResponseQuestion_CorrectCollector_New question);

    public abstract IEnumerator<Wait> RunIn();

    public abstract IEnumerator<Wait> RunOut(bool isRight);

    /// <summary>As it stands at the end of <see cref="RunIn"/>.</summary>
    public abstract void ShowAtOnce();

    /// <summary>Shows on the thing itself why the statement is true or false.</summary>
    public virtual void ShowMarks(ResponseQuestion_CorrectCollector_New question) { }

    public virtual void ClearMarks() { }

    /// <summary>Sends away what the thing was examined with.</summary>
    public virtual void PutToolAway() { }
}
