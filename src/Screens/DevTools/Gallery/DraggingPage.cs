/*
 * Lets the player drag food from a tray to a monster. The monster's Eater keeps a list of what
 * touches its mouth collider, and a Food asks it on release whether it is in that list. If so the
 * meal runs and the food comes back to the tray afterwards; if not it glides straight home. The
 * face follows the list too.
 */
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>Pieces that follow a finger, and somebody who feels what touches him.</summary>
[Template("Gallery/Dragging")]
sealed class DraggingPage : GalleryPage
{
    protected override void Build()
    {
        Page(Backdrops.Kitchen(), "Dragging", "The monster is hungry!");
        var monster = Sprite("monster", Cast.Monster(Mood.Thinking, 700), 0, 170);
        monster.Animated().State("Idle", clip => clip.Breathe()).Loop().State("Yummy", clip => clip.Joy()).Then("Idle");
        var eater = monster.Object.Add<Eater>();
        eater.face = monster;
        using (Inside(monster))
            eater.crumbs = Part<ParticleSystem>("crumbs").StarBurst().Hidden();
        // Its mouth: who comes in here can be eaten.
        var mouth = monster.Object.Add<BoxCollider>();
        (mouth.Size, mouth.Center) = (new(330, 330), new(0, 20));

        Sprite("tray", Look.Tray(1000, 240), 0, -560);
        var foods = new[] { "apple", "pizza", "carrot", "cupcake", "cheese" };
        for (var i = 0; i < foods.Length; i++)
        {
            var food = Image(foods[i], foods[i], (i - 2) * 190, -560, 165);
            Touchable(food);
            food.Object.Add<Food>().eater = eater;
        }
    }
}

/// <summary>A piece that goes home unless it is eaten.</summary>
sealed class Food : DragPiece
{
    public Eater eater;

    private Vector3 home;

    protected override void OnCreated() => home = Object.LocalPosition;

    /// <summary>
    /// Called for both press and release; the base handles both first, and only a release decides
    /// between meal and home.
    /// </summary>
    public override void OnPress(bool isPressed)
    {
        base.OnPress(isPressed);
        if (isPressed)
            return;
        if (eater.Feels(this))
            StartRoutine(RunMeal());
        else
            Object.MoveTo(home, 0.25f, Ease.OutQuart);
    }

    /// <summary>
    /// The move and the shrinking run side by side, and the routine waits for the shrinking. The
    /// jump home comes while the scale is 0, so it is not seen, and then the piece grows back in
    /// its old place.
    /// </summary>
    private IEnumerator<Wait> RunMeal()
    {
        eater.Enjoy();
        // A local position of the monster fits here because Build makes the foods and the monster
        // under the same parent.
        Object.MoveTo(eater.Object.LocalPosition, 0.15f);
        yield return Object.ScaleTo(0, 0.2f);
        yield return 1;
        Object.LocalPosition = home;
        Object.ScaleTo(1, 0.3f, Ease.BackOut);
    }
}

sealed class Eater : Behaviour, IContacted
{
    public Sprite face;
    public ParticleSystem crumbs;

    /// <summary>
    /// Objects in contact with the monster now, added when a contact begins and removed when it
    /// ends.
    /// </summary>
    private readonly List<SceneObject> near = [];

    public bool Feels(Food food) => near.Contains(food.Object);

    public void Enjoy()
    {
        Object.Need<AudioSource>().PlayOneShot(Resources.Sound("great"));
        Object.Animated().Play("Yummy");
        crumbs.Object.Hide();
        crumbs.Object.Show();
    }

    void IContacted.OnContactBegin(Collider own, Collider other)
    {
        near.Add(other.Object);
        face.Picture = Cast.Monster(Mood.Surprised, 700);
    }

    void IContacted.OnContactEnd(Collider own, Collider other)
    {
        near.Remove(other.Object);
        // With two foods at the mouth, one leaving still leaves a count of 1, so the face stays
        // surprised until the last is gone.
        face.Picture = Cast.Monster(near.Count > 0 ? Mood.Surprised : Mood.Happy, 700);
    }
}
