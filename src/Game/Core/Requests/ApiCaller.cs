using Tolvik.Engine;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Game.Core;

using Answer = Action<WWWProcessor.ResponseStatusType, string>;
using AnswerWithParameter = Action<WWWProcessor.ResponseStatusType, string, object?>;
using Files = Dictionary<string, WWWFormBinaryData>;
using Texts = Dictionary<string, string>;

/// <summary>What a call of the service is made of; each part but the address may be absent.</summary>
/// <param name="Loading">Shown while the call runs.</param>
/// <param name="TimeOut">In seconds of game time; 0 for the caller's own.</param>
/// <param name="LogsContent">What is sent in the form and what comes back go to the log, without secrets and codes.</param>
public sealed record ApiCall(
    string Url, Texts? Form = null, Files? Files = null, Texts? Headers = null,
    Answer? onCompleteCallback = null, AnswerWithParameter? onCompleteCallbackWithParameter = null, SceneObject? Loading = null, float TimeOut = 0,
    bool LogsContent = true);

/// <summary>Says how a call is started.</summary>
public interface IApiCaller<out TCaller>
{
    static abstract TCaller ProcessCallingAPI(ApiCall call);
}

/// <summary>The forms in which the screens call the service. Each starts a call and returns at once.</summary>
public abstract class ApiCaller<TCaller> : Behaviour where TCaller : ApiCaller<TCaller>, IApiCaller<TCaller>
{
    private object? parameterObject;

    public static TCaller CallAPI(string url, Answer? onComplete = null, SceneObject? loadingObject = null, float timeOutDuration = 0) =>
        TCaller.ProcessCallingAPI(new(url, null, null, null, onComplete, null, loadingObject, timeOutDuration));

    public static TCaller CallAPI(string url, Texts headers, Answer? onComplete = null, SceneObject? loadingObject = null, float timeOutDuration = 0) =>
        TCaller.ProcessCallingAPI(new(url, null, null, headers, onComplete, null, loadingObject, timeOutDuration));

    public static TCaller CallAPI(
        string url, Texts postData, Texts headers, Answer? onComplete = null, SceneObject? loadingObject = null, float timeOutDuration = 0) =>
        TCaller.ProcessCallingAPI(new(url, postData, null, headers, onComplete, null, loadingObject, timeOutDuration));

    public static TCaller CallAPI(
        string url, Texts postData, Files binaryData, Texts headers, Answer? onComplete = null, SceneObject? loadingObject = null, float timeOutDuration = 0) =>
        TCaller.ProcessCallingAPI(new(url, postData, binaryData, headers, onComplete, null, loadingObject, timeOutDuration));

    public static TCaller CallAPI(string url, AnswerWithParameter onComplete, SceneObject? loadingObject = null, float timeOutDuration = 0) =>
        TCaller.ProcessCallingAPI(new(url, null, null, null, null, onComplete, loadingObject, timeOutDuration));

    public static TCaller CallAPI(
        string url, Texts headers, AnswerWithParameter onComplete, SceneObject? loadingObject = null, float timeOutDuration = 0) =>
        TCaller.ProcessCallingAPI(new(url, null, null, headers, null, onComplete, loadingObject, timeOutDuration));

    public static TCaller CallAPI(
        string url, Texts postData, Texts headers, AnswerWithParameter onComplete, SceneObject? loadingObject = null, float timeOutDuration = 0) =>
        TCaller.ProcessCallingAPI(new(url, postData, null, headers, null, onComplete, loadingObject, timeOutDuration));

    public static TCaller CallAPI(
        string url, Texts postData, Files binaryData, Texts headers, AnswerWithParameter onComplete,
        SceneObject? loadingObject = null, float timeOutDuration = 0) =>
        TCaller.ProcessCallingAPI(new(url, postData, binaryData, headers, null, onComplete, loadingObject, timeOutDuration));

    /// <summary>Handed to the callback that takes one; set it right after the call was started.</summary>
    public void SetParameterObject(object? parameter) => parameterObject = parameter;

    protected void Tell(ApiCall call, ResponseStatusType status, string text)
    {
        call.onCompleteCallback?.Invoke(status, text);
        call.onCompleteCallbackWithParameter?.Invoke(status, text, parameterObject);
    }
}
