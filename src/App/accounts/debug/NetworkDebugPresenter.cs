using Engine;

/// <summary>Begins with the real way to the server for scores.</summary>
public sealed class NetworkDebugPresenter : Behaviour
{
    protected override void OnStart() => Run(() => CorvaneNetworkManager.Instance.Initialize(new HttpConnector(), Defines.NETWORK_URL, Defines.NETWORK_VERSION));
}
