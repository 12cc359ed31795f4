using Tolvik.Engine;

namespace Tolvik.Games.Grade3.FriendlyMuncher;

// What the child can do while a question is open. Each move is played to its end before the next.
public sealed partial class GameManager_FriendlyMuncher
{
    private const float EvolvingAfter = 0.4f, SpittingTime = 0.9f, ResetTime = 0.9f;

    /// <summary>Eats the fruit, or gives it back. While the muncher is busy, a tap does nothing.</summary>
    public void TapFood(Food food) => Lock(RunFood(food));

    public void TapButtonReset() => Lock(RunReset());

    /// <summary>Hands the answer in. A muncher that hasn't eaten stays where it is.</summary>
    public void TapButtonSubmit()
    {
        if (foodConsumed > 0)
            TrySubmit();
    }

    private IEnumerator<Wait> RunFood(Food food)
    {
        yield return Wait.For(muncher.CharacterMoveToPosition(new(food.positionFoodConsume, objectCharacterPlayerPosInit.Y)));
        yield return Wait.For(food.IsEaten ? RunSpittingOut(food) : RunEating(food));
    }

    private IEnumerator<Wait> RunEating(Food food)
    {
        yield return Wait.For(food.FoodEnter(muncher.mouth));
        foodeaten.Add(food.Multiplier);
        Chew();
        if (foodConsumed == objectFood.Length)
            yield break;
        yield return EvolvingAfter;
        PlaySound(MuncherSounds.Evolve);
    }

    private IEnumerator<Wait> RunSpittingOut(Food food)
    {
        foodeaten.Remove(food.Multiplier);
        Chew();
        StartRoutine(food.FoodExit(muncher.mouth));
        yield return SpittingTime;
    }

    private void Chew()
    {
        PlaySound(MuncherSounds.Eat);
        muncher.Chew();
        muncher.Show(inputAnswer, foodConsumed);
    }

    private IEnumerator<Wait> RunBoarding()
    {
        muncher.objectCharacterPlayerSilhouette.Hide();
        riddle.Tell(Meal, foodeaten);
        return muncher.CharacterMoveToPosition(objectCharacterPlayerPosSubmit);
    }

    private IEnumerator<Wait> RunReset()
    {
        StartRoutine(cover.ScreenCoverFadeIn());
        yield return ResetTime;
        foreach (var food in objectFood)
            food.PutBack();
        StartOver();
        StartRoutine(cover.ScreenCoverFadeOut());
        yield return ResetTime;
    }
}
