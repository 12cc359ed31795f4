using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>A place on the machine's belts. It shows its part, or has an empty slot that waits for it.</summary>
public sealed class P44_QuestionSlotScript : Behaviour
{
    public PartFace face;
    public SnapSlot slot;

    /// <summary>What belongs here.</summary>
    [NotCopied] public ToyPart Expected { get; private set; }

    /// <summary>What lies here; null while the slot is empty.</summary>
    public ToyPart? Part => face.Object.Active ? face.Part : slot.Piece?.Object.Need<PartFace>().Part;

    public bool IsRight => Part == Expected;

    public void Show(ToyPart part, bool asSlot)
    {
        Expected = part;
        face.Show(part);
        face.Object.Active = !asSlot;
        slot.Object.Active = asSlot;
    }

    /// <summary>The part in the slot becomes one of the machine's own. An empty slot stays what it is.</summary>
    public void TakeIn()
    {
        if (slot.Piece is not { } piece)
            return;
        face.Show(piece.Object.Need<PartFace>().Part);
        piece.GoHome(atOnce: true);
        face.Object.Show();
        slot.Object.Hide();
    }
}
