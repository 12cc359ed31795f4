/*
 * Looks up the device's country over the network, stores its name and code, and guesses a language
 * from the code the first time. StartGeoLocationProcess runs RunLookup as a routine, which asks
 * the keyed service, then the free one, and hands an answer to Keep. Retrying has two layers:
 * RunAsking repeats requests that fail, and OnFailed restarts the whole lookup after an exception.
 * isProcessing marks a lookup under way, and lastRecheckTime tells LateUpdate when the next is
 * due. The static getters return what is stored and ask for a lookup when it is blank.
 */
using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>
/// Asks an outside service for the device's country, once an hour. The very first answer also sets the language, unless
/// somebody has chosen one. Where no such service is set, nothing is asked.
/// </summary>
public sealed class GetGeoLocation : Behaviour
{
    public class JsonGeoLocation
    {
        public string? status { get; set; }
        public string? country { get; set; }
        public string? city { get; set; }
        public string? countryCode { get; set; }
        public string? isp { get; set; }
        public string? lat { get; set; }
        public string? lon { get; set; }
        public string? org { get; set; }
        public string? query { get; set; }
        public string? region { get; set; }
        public string? regionName { get; set; }
        public string? timezone { get; set; }
        public string? zip { get; set; }
    }

    public const string SELECTED_LANGUAGE_KEY = GameUtilTolv.SelectedLanguageKey;
    public const string GEOLOCATION_FIRST_TIME_KEY = "GeoLocationFirstTime";
    public const string GEOLOCATION_COUNTRY_KEY = "GEOLOCATION_COUNTRY";
    public const string GEOLOCATION_COUNTRY_CODE_KEY = "GEOLOCATION_COUNTRY_CODE";

    /// <summary>
    /// Compared with the code just as it came, capitals included. Two-letter and three-letter forms
    /// stand side by side, so both "RU" and "RUS" are found in the Russian list.
    /// </summary>
    private static readonly string[] Spanish =
        ["AR", "BO", "CL", "CO", "CR", "CU", "DO", "EC", "ES", "ESP", "GQ", "GT", "HN", "MX", "NI", "PA", "PE", "PY", "SV", "UY", "VE"];
    private static readonly string[] Russian = ["AM", "ARM", "BLR", "BY", "KAZ", "KZ", "RU", "RUS", "UA", "UKR"];

    private static readonly KeptOne<GetGeoLocation> instance = new(() => new SceneObject("GetGeoLocation").Add<GetGeoLocation>());

    /// <summary>For the service that takes a key, and for the free one. All times are in seconds.</summary>
    public float requestTimeout = 3, requestTimeoutFree = 3;
    public int requestRetryTimes = 3, requestRetryTimesFree = 3;
    public float requestRetryBuffer = 5, requestRetryBufferFree = 10;
    public bool retryUsingFree = true;
    public int processExceptionRetryTimes = 3;
    public float recheckTimer = 3600;

    private bool isProcessing;
    private float lastRecheckTime;
    private int processNumberOfRetries;
    private Routine? lookup;

    private static string GEOLOCATION_URL => Installation.GeolocationAddress;

    private static string GEOLOCATION_URL_FREE => Installation.FreeGeolocationAddress;

    private static string GEOLOCATION_API_KEY => Installation.GeolocationKey;

    public static GetGeoLocation Instance => instance.Value;

    /// <summary>Empty, and looked up for the next time, when it isn't known yet.</summary>
    public static string GetGeoLocationCountryFromStoredSettings() => Stored(GEOLOCATION_COUNTRY_KEY);

    /// <inheritdoc cref="GetGeoLocationCountryFromStoredSettings"/>
    public static string GetGeoLocationCountryCodeFromStoredSettings() => Stored(GEOLOCATION_COUNTRY_CODE_KEY);

    protected override void OnCreated() => instance.Keep(this);

    protected override void Start()
    {
        if (instance.Value != this)
            return;
        GameLog.Debug("Application.systemLanguage : " + Engine.Device.Language);
        if (StoredSettings.GetText(SELECTED_LANGUAGE_KEY) is { Length: > 0 } chosen)
            GameLog.Debug("selectedLanguage is : " + chosen);
        else
            Speak(Engine.Device.Language == "es" ? "es" : GameSetup.LANGUAGE_CODE_OF_ENGLISH_US);
        // The code that made this object may have started it already.
        if (!isProcessing)
            StartGeoLocationProcess(true);
    }

    protected override void LateUpdate()
    {
        // Counts from the start of a lookup and again from its end, since both set
        // lastRecheckTime. Abs also lets a clock that has jumped back by more than recheckTimer
        // start one.
        if (Math.Abs(GameClock.Time - lastRecheckTime) > recheckTimer)
            UpdateGeoLocation();
    }

    public void UpdateGeoLocation()
    {
        if (isProcessing)
        {
            // A lookup under way isn't restarted; it only gets its full number of retries back.
            processNumberOfRetries = 0;
            return;
        }
        GameLog.Debug("GeoLocation: Updating...");
        StartGeoLocationProcess(true);
    }

    public void UpdateGeoLocationIfEmpty()
    {
        if (string.IsNullOrWhiteSpace(StoredSettings.GetText(GEOLOCATION_COUNTRY_KEY))
            || string.IsNullOrWhiteSpace(StoredSettings.GetText(GEOLOCATION_COUNTRY_CODE_KEY)))
            UpdateGeoLocation();
    }

    public void StartGeoLocationProcess(bool resetCounter)
    {
        GameLog.Debug("GeoLocation: Getting GEO LOCATION");
        // Stopping the earlier routine keeps two lookups from writing the same fields and settings
        // at once.
        lookup?.Stop();
        if (resetCounter)
            processNumberOfRetries = 0;
        lastRecheckTime = GameClock.Time;
        // The last action runs when the routine ends without an exception. That includes a lookup
        // in which no service answered, so it doesn't mean that a country was stored.
        lookup = CoroutineExceptionHandler.StartCoroutine(this, RunLookup(), OnFailed, () =>
        {
            GameLog.Debug("GeoLocation: Process Successful!");
            End();
        });
    }

    private void OnFailed(Exception error)
    {
        GameLog.Warning("GeoLocation: Process has thrown an exception:\n" + error);
        GameLog.Debug("GeoLocation: Process Unsuccessful!");
        // With a limit of 3, the first failure makes the count 1 and the second 2, and both
        // restart; the third makes it 3 and ends, after three runs in all unless UpdateGeoLocation
        // reset the count. The restart passes false, since a count reset each time would never
        // reach the limit.
        processNumberOfRetries++;
        if (processNumberOfRetries < processExceptionRetryTimes)
        {
            GameLog.Debug($"GeoLocation: Restarting request process...\n{processNumberOfRetries} of {processExceptionRetryTimes} times");
            StartGeoLocationProcess(false);
            return;
        }
        GameLog.Debug("GeoLocation: Reached maximum process retry times.\nAborting...");
        End();
    }

    private void End() => (isProcessing, lastRecheckTime) = (false, GameClock.Time);

    private IEnumerator<Wait> RunLookup()
    {
        isProcessing = true;
        // RunAsking reports through these two locals, since an iterator can't have out parameters.
        // If answer is still null afterwards, error holds the reason of the last failure, or its
        // first text when no request was made.
        string? answer = null;
        var error = "no service is set";
        if (GEOLOCATION_URL is { Length: > 0 } address)
            yield return Wait.For(RunAsking($"{address}?key={Uri.EscapeDataString(GEOLOCATION_API_KEY)}", requestTimeout, requestRetryTimes, requestRetryBuffer));
        if (answer is null && retryUsingFree && GEOLOCATION_URL_FREE is { Length: > 0 } free)
        {
            GameLog.Debug($"GeoLocation: {error}\nRetrying with {free}");
            yield return Wait.For(RunAsking(free, requestTimeoutFree, requestRetryTimesFree, requestRetryBufferFree));
        }
        if (answer is null)
            GameLog.Debug("GeoLocation: Request Failed: " + error);
        else
            Keep(answer);

        // Makes at most one request more than retries. With 3 retries, 3 seconds of patience and a
        // pause of 5, that is four requests and three pauses, about 4 × 3 + 3 × 5 = 27 seconds.
        // The pause comes before a retry, so the last failure returns without it.
        IEnumerator<Wait> RunAsking(string address, float patience, int retries, float pause)
        {
            for (var attempt = 0; attempt <= retries; attempt++)
            {
                if (attempt > 0)
                {
                    GameLog.Debug($"GeoLocation:{error}\nRetrying...");
                    yield return pause;
                }
                var (request, began) = (WebRequest.Get(address), GameClock.Time);
                yield return Wait.Until(() => request.IsDone || GameClock.Time - began > patience);
                request.Abort();
                if (request.Error is null)
                {
                    answer = request.Text;
                    yield break;
                }
                error = request.Error;
            }
        }
    }

    private static void Keep(string answer)
    {
        GameLog.Debug("GeoLocation: WebRequest is successful!!: " + answer);
        var place = GameJson.Read<JsonGeoLocation>(answer) ?? new();
        var (country, code) = (place.country ?? "", place.countryCode ?? "");
        StoredSettings.SetText(GEOLOCATION_COUNTRY_KEY, country);
        StoredSettings.SetText(GEOLOCATION_COUNTRY_CODE_KEY, code);
        GameLog.Debug("GeoLocation: GEOLOCATION_COUNTRY: " + country);
        GameLog.Debug("GeoLocation: GEOLOCATION_COUNTRY_CODE: " + code);
        // Past this check the language is guessed: MX gives Spanish, KZ Russian, and a code in
        // neither list, such as FR or a blank one, English. The mark is stored after Speak, so an
        // exception there leaves the guess to be made again.
        if (StoredSettings.GetText(GEOLOCATION_FIRST_TIME_KEY) != "")
            return;
        Speak(Spanish.Contains(code) ? "es" : Russian.Contains(code) ? "ru" : GameSetup.LANGUAGE_CODE_OF_ENGLISH_US);
        StoredSettings.SetText(GEOLOCATION_FIRST_TIME_KEY, "DoneGeoLocationBefore");
        GameLog.Debug("GeoLocation: CheckFirstTime: DoneGeoLocationBefore");
    }

    /// <summary>English where there is no table for the language.</summary>
    private static void Speak(string language)
    {
        GameLog.Debug("Setting language to " + GameUtilTolv.GetPackLanguageCode(language));
        GameUtilTolv.GuessLanguage(Localiser.Has(language) ? language : GameSetup.LANGUAGE_CODE_OF_ENGLISH_US);
    }

    private static string Stored(string key)
    {
        // The lookup takes time, so this call can still return the blank value, and the answer is
        // there for a later one. Using Instance makes the object if there is none yet.
        if (string.IsNullOrWhiteSpace(StoredSettings.GetText(key)))
            Instance.UpdateGeoLocation();
        return StoredSettings.GetText(key);
    }
}
