using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.RailFixer;

/// <summary>A piece of the tray. In the hand it is a plank of its true length; laid, it is gone until the bridge is cleared.</summary>
public class RailFixDrag : CarriedPiece
{
    public RailGame manager;

    /// <summary>What is seen in the hand.</summary>
    public Plank self;

    /// <summary>What is seen in the tray.</summary>
    public SceneObject child;
    public Label selflabel;
    public Vector3 oripos;

    [NotCopied] public int Number { get; private set; }

    public void Deal(int number)
    {
        (Number, selflabel.Text) = (number, $"{number}");
        Return();
    }

    public void Return()
    {
        LetGo(byChild: false);
        Object.Show();
        Object.GlideTo(oripos, atOnce: true);
    }

    protected override void OnLifted()
    {
        child.Hide();
        self.Show(Number, manager.bridge.Measures, 0, 0);
        self.Object.Pop(0.5f);
        manager.bridge.ShowOutlines(true);
    }

    protected override void OnCarried() { }

    protected override void OnLetGo(bool byChild)
    {
        child.Show();
        self.Object.Hide();
        manager.bridge.ShowOutlines(false);
        var column = byChild ? manager.bridge.ColumnUnder(Object) : null;
        manager.IsInDoubt = column is { IsFilled: true };
        if (column is { IsFilled: false })
        {
            Object.Hide();
            manager.Lay(Number, column);
            return;
        }
        Object.GlideTo(oripos);
        if (byChild)
            manager.PlaySound("drop");
    }
}

/// <summary>Says its number whenever it is taken.</summary>
public sealed class RailFixDrag_1 : RailFixDrag
{
    protected override void OnLifted()
    {
        base.OnLifted();
        ((GameManager_P285_1)manager).SayPlank(Number);
    }
}
