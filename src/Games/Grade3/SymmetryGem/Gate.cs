using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.SymmetryGem;

/// <summary>Two doors, and before them two guardians who step aside for whoever solves the gem.</summary>
public sealed class Gate : Behaviour
{
    internal const string Standing = "Idle", Walking = "Walk";

    /// <summary>The guardians' size when they have come forward.</summary>
    private const float Near = 0.95f, Far = 0.5f;

    private static readonly Vector2 Aside = new(500, -420);

    public SceneObject leftDoorObject, rightDoorObject, leftGuardianObject, rightGuardianObject;

    /// <summary>The gem, which floats over the treasure and folds along the line that was found.</summary>
    public P04_GemScript prize;

    /// <summary>They move up and down while the guardians walk.</summary>
    public Animator leftGuardianParent, rightGuardianParent;

    private Vector3[] initialPositions = [];

    private SceneObject[] Movable => [leftDoorObject, rightDoorObject, leftGuardianObject, rightGuardianObject];

    public void Shut()
    {
        if (initialPositions.Length == 0)
            initialPositions = [.. Movable.Select(thing => thing.LocalPosition)];
        foreach (var (thing, place) in Movable.Zip(initialPositions))
            thing.MoveTo(place.X, place.Y, 0);
        leftGuardianObject.ScaleTo(new Vector3(Far, Far, 1), 0);
        rightGuardianObject.ScaleTo(new Vector3(-Far, Far, 1), 0);
        Walk(false);
    }

    public IEnumerator<Wait> RunOpening(P04_GemScript gem, string line)
    {
        const float folding = 3;
        prize.Show(gem.Gem, gem.Tint);
        leftGuardianObject.MoveTo(-Aside.X, Aside.Y, 1);
        rightGuardianObject.MoveTo(Aside.X, Aside.Y, 1);
        leftGuardianObject.ScaleTo(new Vector3(Near, Near, 1), 1);
        rightGuardianObject.ScaleTo(new Vector3(-Near, Near, 1), 1);
        Walk(true);
        yield return 0.5f;
        leftDoorObject.MoveTo(-Aside.X, leftDoorObject.Y, 1.5f);
        rightDoorObject.MoveTo(Aside.X, rightDoorObject.Y, 1.5f);
        yield return 0.5f;
        Walk(false);
        prize.StartRoutine(prize.RunFold(line, folding));
        yield return 2;
    }

    private void Walk(bool isOn)
    {
        leftGuardianParent.Play(isOn ? Walking : Standing);
        rightGuardianParent.Play(isOn ? Walking : Standing);
    }
}
