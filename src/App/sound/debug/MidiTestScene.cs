/*
 * Lays out a scene with three buttons, a time label and a keyboard that carries the MIDI
 * behaviours. The buttons hold no reference to the player: each click looks up miditest on the
 * keyboard and calls it, while miditest gets the label to write to.
 */
using Engine;

namespace quenteralMidi;

/// <summary>Tries the synthesizer: a song, a note and a keyboard.</summary>
public sealed class MidiTestScene : Scene
{
    protected override void Build()
    {
        var keyboard = new MidiKeyboard(keyWidth: 104, hasNames: true);
        Canvas.Add(
            new Image("back/play") { Fill = Rim.None },
            new Label { Text = "シンセサイザーの [試験:しけん]", Style = Look.Title, At = (0, 290) },
            new Label { Style = Look.Heading, At = (0, 210) }.As(out var time),
            new Node("buttons")
            {
                At = (0, 110),
                Size = (800, 76),
                Behaviours = [new Row { Spacing = 24 }],
                Children =
                [
                    new PaperButton("play") { Kind = PaperKind.Red, Icon = "play", Text = "きょく", Clicked = { () => Test().pushed() } },
                    new PaperButton("stop") { Icon = "close", Text = "とめる", Clicked = { () => Test().stopMusic() } },
                    new PaperButton("note") { Icon = "note", Text = "おと", Clicked = { () => Test().testSound() } },
                ],
            },
            new InGame.corvane2018.KeyboardCase(keyboard) { At = (0, -190) });
        // The cast gives the list a type, which foreach cannot infer from a bare collection
        // expression.
        foreach (var behaviour in (Behaviour[])[new MusicTimer(), new MidiInputer(), new MidiInstance(), new miditest { text = time }])
            keyboard.Behaviours.Add(behaviour);

        // Runs at the click, not while building, so the buttons can be made before miditest is
        // attached.
        miditest Test() => keyboard.Need<miditest>();
    }
}
