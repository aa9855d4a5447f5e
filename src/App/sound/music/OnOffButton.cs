using Engine;

namespace Corvane2018.BGM;

/// <summary>Sits on a button that switches the music; its label says what a click will do.</summary>
public sealed class OnOffButton : Behaviour
{
    protected override void OnCreate()
    {
        Node.Need<Button>().Clicked.Add(() =>
        {
            BGMManager.Instance.IsEnabled = !BGMManager.Instance.IsEnabled;
            Show();
        });
        Show();
    }

    private void Show() => Node.Below<Label>()!.Text = BGMManager.Instance.IsEnabled ? "BGM:Off" : "BGM:On";
}
