/// <summary>Sends finished plays to the server.</summary>
public static class ApiResult
{
    public const string METHOD = "POST";
    public const string API = "/userdata/score";

    /// <summary>Only when this ends without a failure may the rows count as sent.</summary>
    public static Task<ApiUserScore_Recv> Send(ApiUserScore_Send sendParam) => SendTo(API, sendParam);

    public static Task<ApiUserScore_Recv> SendDebug(int i, ApiUserScore_Send sendParam) => SendTo(API + i, sendParam);

    private static Task<ApiUserScore_Recv> SendTo(string api, ApiUserScore_Send sendParam) =>
        CorvaneNetworkManager.Instance.WebRequest<ApiUserScore_Send, ApiUserScore_Recv>(METHOD, api, sendParam);
}
