using Engine;

/// <summary>Sends a record through the JSON worker and back; the log shows both ways.</summary>
public sealed class TestJson : Behaviour
{
    protected override void OnStart() => Run(async () =>
    {
        var json = await JsonUtilityAsync.ToJson(new OperaJsonEntity { title = "title text", music = "music name", detail = "detail text" });
        Log.Line(json);
        Log.Line($"{await JsonUtilityAsync.FromJson<OperaJsonEntity>(json)}");
    });
}
