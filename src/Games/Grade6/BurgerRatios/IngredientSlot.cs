using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.BurgerRatios;

/// <summary>One ingredient of the order: its term on the order's card, and the button that adds a piece of it.</summary>
public sealed class IngredientSlot : Behaviour
{
    /// <summary>From one term to the next on the order's card.</summary>
    public const int TermPitch = 270;

    /// <summary>The term's part of the order's card.</summary>
    public SceneObject column;
    public Sprite picture;
    public Label term;

    /// <summary>Stands before every term but the first.</summary>
    public SceneObject colon;
    public Button button;
    public Sprite displayicon;

    /// <param name="place">0 for the order's first ingredient.</param>
    public void Show(Ingredient food, int amount, int place, int places)
    {
        const int buttonPitch = 220, pitchOfTwo = 280;
        var fromMiddle = place - (places - 1) / 2f;
        column.LocalPosition = new(fromMiddle * TermPitch, 0, 0);
        button.Object.LocalPosition = new(fromMiddle * (places == 2 ? pitchOfTwo : buttonPitch), button.Object.Y, 0);
        picture.Picture = displayicon.Picture = food.Slab;
        term.Text = $"{amount}";
        colon.Active = place > 0;
        column.Show();
        button.Object.Show();
    }

    public void Leave()
    {
        column.Hide();
        button.Object.Hide();
    }
}
