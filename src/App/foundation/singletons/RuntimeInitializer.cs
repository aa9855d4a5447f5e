using Engine;

/// <summary>Makes the long-lived services, in the order of their table, before the first screen looks for them.</summary>
public static class RuntimeInitializer
{
    public static void InitializeBeforeSceneLoad(IEnumerable<InitializerTableData> table)
    {
        foreach (var service in table)
        {
            var node = Scenes.Spawn(service.Object());
            if (service.DontDestroy)
                node.Keep();
        }
    }
}
