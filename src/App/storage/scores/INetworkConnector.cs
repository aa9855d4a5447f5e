/// <summary>How a score upload gets to the server and back.</summary>
public interface INetworkConnector
{
    Task<INetworkConnector> Initialize(string url, string globalVersion);

    /// <summary>One exchange of JSON texts. <paramref name="reportProgress"/> hears how much of the answer is in, from 0 to 1.</summary>
    Task<string> WebRequest(string method, string api, string body, IProgress<float>? reportProgress);
}
