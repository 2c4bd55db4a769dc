/*
 * Decides whether a failed call is repeated unseen and how long to wait first. ResponseRoutine
 * asks Check, runs Wait and then retries through the queue.
 */
using System.Collections;
using System.Globalization;

namespace Vorneth.Net;

/// <summary>Repeats calls that an overloaded server turned away, without telling the player.</summary>
public class AutoRetryHandler
{
    const string RetryAfter = "retry-after";

    /// <summary>
    /// A 502 needs no header, while 429 and 503 need Retry-After. With a limit of 3, retry counts 0
    /// to 3 pass.
    /// </summary>
    public virtual bool Check(Api api, ApiResponse response, ApiRequestQueue queue) => queue.IsRetryable && response.StatusCode switch
    {
        HttpStatusCode.BadGateway => true,
        HttpStatusCode.TooManyRequests or HttpStatusCode.ServiceUnavailable => response.Headers.Contains(RetryAfter),
        _ => false,
    };

    public virtual IEnumerator Wait(Api api, ApiResponse response, ApiRequestQueue queue)
    {
        // Without the header, the retry follows at once.
        if (response.Headers.Contains(RetryAfter))
            yield return new WaitSeconds(ParseRetryAfter(response));
    }

    /// <summary>The server gives a number of seconds or a date.</summary>
    public static int ParseRetryAfter(ApiResponse response)
    {
        string? text = response.Headers.GetFirstOrNull(RetryAfter);
        if (int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int seconds))
            return seconds;
        // A date 30 seconds ahead gives 30, a past one a negative number, and missing or
        // unreadable text 0.
        return DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, out var date)
            ? (int)Math.Clamp(Math.Round((date - DateTimeOffset.Now).TotalSeconds), int.MinValue, int.MaxValue)
            : 0;
    }
}
