/*
 * Sorts HTTP status numbers, first by their hundreds and then by single codes. The methods keep no
 * state and depend only on the number given, so they may be called in any order. HttpConnector
 * uses the success range to choose between returning and throwing, while HTTPClient combines the
 * client error range with single codes to decide on renewal, refusal and failure.
 */
using System.Net;

namespace Tavik.API.APIClient.Extensions;

/// <summary>Yes-or-no questions to the status of an answer. 0, no answer at all, passes none.</summary>
public static class HttpStatusCodeExtension
{
    /// <summary>
    /// The five ranges include their lower bound and exclude the upper one, so they never overlap:
    /// 299 is a success and 300 a redirection. Numbers below 100 or from 600 up fall in none.
    /// </summary>
    public static bool IsInformational(this long status) => status is >= 100 and < 200;
    /// <summary>
    /// Covers the whole range, not just 200. An empty 204 therefore passes in HttpConnector, and
    /// its empty text then fails in CorvaneNetworkManager, where JSON is expected.
    /// </summary>
    public static bool IsSuccess(this long status) => status is >= 200 and < 300;
    /// <summary>
    /// HttpConnector throws for these like for any other non-success, whereas HTTPClient throws
    /// only from 400 up.
    /// </summary>
    public static bool IsRedirection(this long status) => status is >= 300 and < 400;
    /// <summary>
    /// Includes 401, which HTTPClient takes out again: 404 counts as refused there, 401 does not,
    /// because it first leads to a new session.
    /// </summary>
    public static bool IsClientError(this long status) => status is >= 400 and < 500;
    public static bool IsServerError(this long status) => status is >= 500 and < 600;

    /// <summary>
    /// The enum versions cast and ask the numeric ones, so the bounds stand in one place. Only the
    /// ranges have them; for a single code an HttpStatusCode must be cast to long first.
    /// </summary>
    public static bool IsInformational(this HttpStatusCode status) => ((long)status).IsInformational();
    public static bool IsSuccess(this HttpStatusCode status) => ((long)status).IsSuccess();
    public static bool IsRedirection(this HttpStatusCode status) => ((long)status).IsRedirection();
    public static bool IsClientError(this HttpStatusCode status) => ((long)status).IsClientError();
    public static bool IsServerError(this HttpStatusCode status) => ((long)status).IsServerError();

    /// <summary>
    /// From here on each method matches exactly one number. A code without a method of its own,
    /// such as 209, is still caught by its range.
    /// </summary>
    public static bool IsContinue(this long status) => status == 100;
    public static bool IsSwitchingProtocols(this long status) => status == 101;
    public static bool IsProcessing(this long status) => status == 102;
    public static bool IsEarlyHints(this long status) => status == 103;

    public static bool IsOK(this long status) => status == 200;
    public static bool IsCreated(this long status) => status == 201;
    public static bool IsAccepted(this long status) => status == 202;
    public static bool IsNonAuthoritativeInformation(this long status) => status == 203;
    public static bool IsNoContent(this long status) => status == 204;
    public static bool IsResetContent(this long status) => status == 205;
    public static bool IsPartialContent(this long status) => status == 206;
    public static bool IsMultiStatus(this long status) => status == 207;
    public static bool IsAlreadyReported(this long status) => status == 208;
    public static bool IsIMUsed(this long status) => status == 226;

    public static bool IsMultipleChoices(this long status) => status == 300;
    public static bool IsMovedPermanently(this long status) => status == 301;
    public static bool IsFound(this long status) => status == 302;
    public static bool IsSeeOther(this long status) => status == 303;
    public static bool IsNotModified(this long status) => status == 304;
    public static bool IsUseProxy(this long status) => status == 305;
    public static bool IsUnused(this long status) => status == 306;
    public static bool IsTemporaryRedirect(this long status) => status == 307;
    public static bool IsPermanentRedirect(this long status) => status == 308;

    public static bool IsBadRequest(this long status) => status == 400;
    /// <summary>
    /// In HTTPClient this leads to one renewal of the session and one more try. A second 401 is
    /// thrown as a failure.
    /// </summary>
    public static bool IsUnauthorized(this long status) => status == 401;
    public static bool IsPaymentRequired(this long status) => status == 402;
    public static bool IsForbidden(this long status) => status == 403;
    public static bool IsNotFound(this long status) => status == 404;
    public static bool IsMethodNotAllowed(this long status) => status == 405;
    public static bool IsNotAcceptable(this long status) => status == 406;
    public static bool IsProxyAuthenticationReqired(this long status) => status == 407;
    /// <summary>
    /// This is a status sent by a server. When the app's own time limit runs out there is no
    /// status, and the connectors throw instead.
    /// </summary>
    public static bool IsRequestTimeout(this long status) => status == 408;
    public static bool IsConflict(this long status) => status == 409;
    public static bool IsGone(this long status) => status == 410;
    public static bool IsLengthRequired(this long status) => status == 411;
    public static bool IsPreconditionFailed(this long status) => status == 412;
    public static bool IsPayloadTooLarge(this long status) => status == 413;
    public static bool IsURLTooLong(this long status) => status == 414;
    public static bool IsUnsupportedMediaType(this long status) => status == 415;
    public static bool IsRangeNotSatisfiable(this long status) => status == 416;
    public static bool IsExceptionFailed(this long status) => status == 417;
    public static bool IsImATeapot(this long status) => status == 418;
    /// <summary>
    /// The codes are not consecutive: 419, 420, 427 and 430 have no method here, so ask
    /// IsClientError where every 4xx matters.
    /// </summary>
    public static bool IsMisdirectedRequest(this long status) => status == 421;
    public static bool IsUnprocessableEntity(this long status) => status == 422;
    public static bool IsLocked(this long status) => status == 423;
    public static bool IsFailedDependency(this long status) => status == 424;
    public static bool IsTooEarly(this long status) => status == 425;
    public static bool IsUpgradeRequired(this long status) => status == 426;
    public static bool IsPreconditionRequired(this long status) => status == 428;
    public static bool IsTooManyRequests(this long status) => status == 429;
    public static bool IsRequestHeaderFieldsTooLarge(this long status) => status == 431;
    public static bool IsUnavailableForLegalReasons(this long status) => status == 451;

    public static bool IsInternalServerError(this long status) => status == 500;
    public static bool IsNotImplemented(this long status) => status == 501;
    public static bool IsBadGateway(this long status) => status == 502;
    /// <summary>
    /// HTTPClient tells its OnServiceUnavailable listener about this code alone, before it throws;
    /// other server errors are only logged and thrown.
    /// </summary>
    public static bool IsServiceUnavailable(this long status) => status == 503;
    public static bool IsGatewayTimeout(this long status) => status == 504;
    public static bool IsHTTPVersionNotSupported(this long status) => status == 505;
    public static bool IsVariantALsoNegotiates(this long status) => status == 506;
    public static bool IsInsufficientStorage(this long status) => status == 507;
    public static bool IsLoopDetected(this long status) => status == 508;
    public static bool IsBandwidthLimitExceeded(this long status) => status == 509;
    public static bool IsNotExtended(this long status) => status == 510;
    public static bool IsNetworkAuthenticationRequired(this long status) => status == 511;
}
