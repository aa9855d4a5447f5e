using Engine;

/// <summary>Shows messages from outside the app, in the test scene that has it.</summary>
public sealed class QuenteralTestCallbackHandler : Behaviour
{
    public required Label textLabel { get; init; }

    public void OnCallFromSwift(string message) => Show(nameof(OnCallFromSwift), message);

    public void OnCallFromKotlin(string message) => Show(nameof(OnCallFromKotlin), message);

    public void OnCallFromEditor(string message) => Show(nameof(OnCallFromEditor), message);

    private void Show(string call, string message)
    {
        Log.Line($"{call} is called with message: {message}");
        textLabel.Text = Markup.Escape(message);
    }
}
