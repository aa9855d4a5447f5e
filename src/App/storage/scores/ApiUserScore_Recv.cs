/// <summary>The server's answer to an upload of plays.</summary>
public sealed class ApiUserScore_Recv : ApiRecvBase;
