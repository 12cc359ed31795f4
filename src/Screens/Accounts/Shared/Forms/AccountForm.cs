using Tolvik.Engine;

namespace Tolvik.Screens.Accounts;

/// <summary>A sheet to fill in. It checks what is entered; its screen then sends the request and closes it.</summary>
public abstract class AccountForm : Behaviour
{
    /// <summary>Its empty fields are only marked, and don't hold it up.</summary>
    public bool sendsEmpty;

    /// <summary>All is filled in and has passed the checks.</summary>
    public Handlers Completed { get; } = new();

    /// <summary>It was left by its own button or Escape.</summary>
    public Handlers Cancelled { get; } = new();

    /// <summary>Shows it as it was left, ready for typing.</summary>
    public void Open()
    {
        Object.Show();
        SelectFirstField();
    }

    /// <summary>Hides it and empties it.</summary>
    public void Close()
    {
        Object.Hide();
        Clear();
    }

    public abstract void Submit();

    public abstract void Clear();

    public virtual void Back() => Cancel();

    public void Cancel()
    {
        Close();
        Cancelled.Call();
    }

    protected void SelectFirstField() => Object.Get<SheetKeys>().SelectFirstField();
}
