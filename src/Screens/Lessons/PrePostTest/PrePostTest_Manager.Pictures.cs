using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Startup;

namespace Tolvik.Screens.Lessons;

// All pictures are fetched before the first question, so that none waits for the network.
public sealed partial class PrePostTest_Manager
{
    private const int PictureTries = 3;
    private const float PictureTimeOut = 10, LetterTimeOut = 10;

    private Dictionary<string, Picture> questionSpriteDictionary = [];
    private int totalSprites;

    public bool isGettingQuestionSprite { get; private set; }

    private Picture? GetSpriteFromDictionary(string address)
    {
        var picture = questionSpriteDictionary.GetValueOrDefault(address)
            ?? questionSpriteDictionary.GetValueOrDefault(currentQuestionClass.answer_choice_a ?? "");
        if (picture is null)
            GameLog.Debug("error of finding sprite: " + address);
        return picture;
    }

    private IEnumerator<Wait> RunGetAllImagesUsed()
    {
        (questionSpriteDictionary, totalSprites, isGettingQuestionSprite) = ([], 0, true);
        foreach (var question in Questions)
        {
            yield return 0.1f;
            foreach (var address in question.PictureAddresses())
            {
                totalSprites++;
                StartRoutine(RunGETImageOwnBool(address));
            }
            yield return 0.3f;
        }
        yield return 0.5f;
        GameLog.Debug("total sprite counted: " + questionSpriteDictionary.Count);
        yield return Wait.Until(() => questionSpriteDictionary.Count == totalSprites);
        isGettingQuestionSprite = false;
        yield return 0.1f;
        GameLog.Debug($"total sprite get: {questionSpriteDictionary.Count}, calculated sprite: {totalSprites}");
        yield return BringLetters();
        BeginTest();
    }

    /// <summary>After the pictures, which they would slow down. If they take long, the test begins, and they come during it.</summary>
    private Wait BringLetters()
    {
        var (letters, end) = (FontAssetBundleManager.BringLettersFor(GameJson.Write(Questions)), GameClock.Time + LetterTimeOut);
        return Wait.Until(() => letters is not { Running: true } || GameClock.Time >= end);
    }

    private IEnumerator<Wait> RunGETImageOwnBool(string address)
    {
        if (!GameSetting.isOnline)
        {
            yield return 0.5f;
            GameLog.Debug("error, you are not online");
            StopGETAndOnWarning();
            yield break;
        }
        GameLog.Debug("start GET image: " + address);
        for (var tries = 0; tries < PictureTries; tries++)
        {
            var (request, began) = (WebRequest.Get(address), GameClock.Time);
            yield return Wait.Until(() => request.IsDone || GameClock.Time - began >= PictureTimeOut);
            if (request.Picture is { } picture)
            {
                GameLog.Debug("success GET image: " + address);
                StoreSpriteToDictionary(address, picture);
                yield break;
            }
            GameLog.Debug((request.IsDone ? "done but no image: " : "fail GET image: ") + address);
            request.Abort();
        }
        GameLog.Debug("fail GET image maybe network problem: " + address);
        StopGETAndOnWarning();
    }

    /// <summary>A picture that is used twice is held, and waited for, once.</summary>
    private void StoreSpriteToDictionary(string address, Picture picture)
    {
        if (!questionSpriteDictionary.TryAdd(address, picture))
            totalSprites--;
    }
}
