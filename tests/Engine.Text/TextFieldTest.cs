/*
 * Types, composes, taps and drags on a live text field and checks the text that comes of it. The
 * base class begins a game before each test; the set-up here then puts a field on the canvas and
 * taps it, so the tests can type at once without setting a focus. What is sent to the text input
 * hook is collected in a list, where null as the last entry means that the writing has ended.
 */
using Engine;

namespace Tests.Engine;

public sealed class TextFieldTest : GameTest
{
    private readonly List<Node?> _writing = [];
    private TextField _field = null!;

    [SetUp]
    public void OpenField()
    {
        _writing.Clear();
        _field = new TextField { Size = (400, 72) };
        Stage.Canvas.Add(_field);
        Frames(1);
        // Set before the tap, so that the focus the tap gives is already recorded.
        Focus.TextInput = _writing.Add;
        Tap((0, 0));
    }

    [TestCase("left x", "ゆxい")]
    [TestCase("home delete", "い")]
    [TestCase("shift+left x", "ゆx")]
    [TestCase("ctrl+a ctrl+c right ctrl+v", "ゆいゆい")]
    [TestCase("ctrl+a ctrl+x x ctrl+v", "xゆい")]
    [TestCase("か ctrl+backspace", "")]
    [TestCase("か\u3099 backspace backspace", "ゆ", Description = "a kana with its mark is one character")]
    public void KeysEditAsEverywhere(string keys, string text)
    {
        Game.Keys.Type("ゆい");
        foreach (var key in keys.Split(' '))
            Press(key);
        Assert.That(_field.Text, Is.EqualTo(text));
    }

    [Test]
    public void WhatIsBeingComposedIsShownButNotYetWritten()
    {
        Game.Keys.Type("やま");
        Press("left");
        var before = _field.CaretPlace;
        Game.Keys.Compose("だ", 1, 0);
        Assert.That(_field.Text, Is.EqualTo("やま"));
        // One composed character is 28 units wide, and the caret stands after it.
        Assert.That(_field.CaretPlace.X, Is.EqualTo(before.X + 28).Within(0.1));
        Press("backspace");
        Assert.That(_field.Text, Is.EqualTo("やま"), "the input method erases its own text");
        Game.Keys.Compose("", 0, 0);
        Game.Keys.Type("田");
        Assert.That(_field.Text, Is.EqualTo("や田ま"));
    }

    [Test]
    public void GoingElsewhereKeepsTheCompositionAndEndsTextInput()
    {
        Game.Keys.Compose("ゆい", 2, 0);
        Tap((0, 300));
        Assert.That(_field.Text, Is.EqualTo("ゆい"));
        Assert.That(_writing[^1], Is.Null);
        Game.Keys.Type("x");
        Assert.That(_field.Text, Is.EqualTo("ゆい"));
    }

    [Test]
    public void FieldTakesOnlyWhatItMay()
    {
        // Upper-casing and filtering make "k7-m\n2" into "K7M2", which fills the limit of four, so
        // the 9 typed next finds no room.
        var code = new TextField { Limit = 4, Accept = typed => string.Concat(typed.ToUpperInvariant().Where(char.IsAsciiLetterOrDigit)) };
        Stage.Canvas.Add(code);
        Frames(1);
        Focus.Set(code);
        Game.Keys.Type("k7-m\n2");
        Game.Keys.Type("9");
        Assert.That(code.Text, Is.EqualTo("K7M2"));
    }

    [Test]
    public void MouseSelects()
    {
        Game.Keys.Type("おとのげきじょう");
        // The field is 400 wide around the middle and its text begins 24 units in; with 28 units
        // to a character, the drag covers the third, の.
        var left = -200 + 24f;
        Game.Pointers.Press(Touch.Mouse, (left + (28 * 2), 0), Clock.Seconds);
        Game.Pointers.Move(Touch.Mouse, (left + (28 * 3), 0), Clock.Seconds);
        Game.Pointers.Release(Touch.Mouse, (left + (28 * 3), 0), Clock.Seconds);
        Game.Keys.Type("と");
        Assert.That(_field.Text, Is.EqualTo("おととげきじょう"));
        _field.Text = "おうちID";
        Tap((left + 10, 0));
        Tap((left + 10, 0));
        Game.Keys.Type("この");
        Assert.That(_field.Text, Is.EqualTo("このID"), "two taps select a word");
    }

    [Test]
    public void EnterEndsTheWriting()
    {
        var entered = "";
        _field.Entered.Add(text => entered = text);
        Game.Keys.Type("ゆい");
        Press("return");
        Assert.That((entered, Focus.Node), Is.EqualTo(("ゆい", (Node?)null)));
    }

    private static void Press(string name)
    {
        var parts = name.Split('+');
        // A lone name of one or two characters is typed as text, which lets か with its separate
        // mark through; longer names and those with a plus are pressed as keys.
        if (parts[^1].Length <= 2 && parts.Length == 1)
            Game.Keys.Type(parts[0]);
        else
            Game.Keys.Press(new Key(parts[^1], parts.Contains("shift"), parts.Contains("ctrl")), Clock.Seconds);
    }
}
