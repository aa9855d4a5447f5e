using Engine;

/// <summary>Gives a label its fixed text when it starts. It does not follow later changes of the texts.</summary>
public sealed class SetText : Behaviour
{
    public string key = "";

    protected override void OnStart() => ((Label)Node).Text = LocalizationText.Get(key);
}
