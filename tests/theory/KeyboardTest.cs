/*
 * Plays the on-screen keyboards through the real stage, pointers and computer keys, and checks
 * which keys are in sight, which ones answer and what is heard. Show puts a Keyboard into a
 * KeyboardCase, the window that cuts out the visible part, and keeps it in _keyboard. Tap and
 * PlaceOf then find keys by pitch on that field. Sounds are collected in _played through
 * OnClickEvent, so Show must run before a tap.
 */
using Engine;
using InGame.corvane2018;
using QuenteralMusicalScore;
using Tests.Engine;

namespace Tests.Theory;

public sealed class KeyboardTest : GameTest
{
    private readonly List<Pitch> _played = [];
    private Keyboard _keyboard = null!;

    [SetUp]
    public void OpenKeyboard()
    {
        _played.Clear();
        // The braces add a listener to the event and do not replace it.
        Show(new Keyboard { OnClickEvent = { _played.Add } });
    }

    // Which white key then stands at the left border of the case, and how many are seen.
    [TestCase("C4 E4 G4", 0, 8)]
    [TestCase("C5 D5 E5", 2, 8)]
    [TestCase("C3 D3 E3 F3", -7, 8)]
    [TestCase("C4 D4 E4 F4 G4", 0, 9, TestName = "Five notes show a ninth key")]
    [TestCase("G4 A4 H4 C5 D5", 0, 9, TestName = "With it the hand can stay")]
    [TestCase("C5 D5 E5 F5 G5", 3, 9)]
    [TestCase("C4 Cis5", 0, 9, TestName = "A ninth gets a ninth key")]
    [TestCase("Fis3 G3", -4, 8, TestName = "A black key is seen whole")]
    public void TheNotesAreBroughtIntoSight(string notes, int firstStep, int count)
    {
        var pitches = notes.Split(' ').Select(Enum.Parse<Pitch>).ToList();
        // The second argument is the highest note. For C5 D5 E5 the window ends at E5, and its
        // eight white keys begin at E4, which is step 2.
        _keyboard.Set(pitches, pitches.Max());
        var box = _keyboard.Above<KeyboardCase>()!;
        var left = box.PointToWorld(box.PointOf(Vec2.Zero)).X;
        // The white key whose place is within one unit of the case's left border. Single fails
        // when no key lines up, so a window that cuts a white key is noticed as well.
        var first = _keyboard.keys.Single(key => !key.IsBlack && Math.Abs(key.WorldPlace.X - left) < 1);
        // HeightOnSheet counts white keys from C4: C4 is 0, E4 is 2 and C3 is -7.
        Assert.That(first.Pitch.HeightOnSheet(), Is.EqualTo(firstStep));
        Assert.That(box.Size.X / _keyboard.KeySize.X, Is.EqualTo(count));
        // The question's notes and no others may answer, even though neighbouring keys are in
        // sight.
        Assert.That(_keyboard.keys.Where(key => key.Interactable).Select(key => key.Pitch).Order(), Is.EqualTo(pitches.Order()));
        Assert.That(_keyboard.keys.Where(key => pitches.Contains(key.Pitch)).All(key => key.IsLive));
    }

    [Test]
    public void ASongOfTwoOctavesFitsOnTheScreen()
    {
        _keyboard.Set([Pitch.C3, Pitch.C5], Pitch.C5);
        Tap(Pitch.C3);
        Tap(Pitch.C5);
        Assert.That(_played, Is.EqualTo(new[] { Pitch.C3, Pitch.C5 }));
        // getKey takes a MIDI number, 72 being C5. Its middle must lie less than 600 from the
        // centre of the screen.
        Assert.That(Math.Abs(MiddleOf(_keyboard.getKey(72))), Is.LessThan(600));
    }

    [Test]
    public void NotesMayBeSetBeforeItIsOnTheScreen()
    {
        var box = new KeyboardCase(new Keyboard(Pitch.E4, Pitch.A4), keys: 4);
        // Set runs before the case joins the canvas, when nothing has been laid out. The position
        // chosen then must still hold once it is shown.
        box.Keyboard.Set([Pitch.E4, Pitch.A4], Pitch.A4);
        Stage.Canvas.Add(box);
        Assert.That(box.Keyboard.keys.Select(key => Math.Abs(key.WorldPlace.X - box.WorldPlace.X)), Has.All.LessThan(box.Size.X / 2 + 1));
    }

    // The white keys that are seen, from the left.
    [TestCase(MusicScale.A, AccidentalType.none, MusicOctave.down1, "A3 A4")]
    [TestCase(MusicScale.D, AccidentalType.none, MusicOctave.middle, "D4 D5")]
    [TestCase(MusicScale.C, AccidentalType.sharp, MusicOctave.middle, "C4 D5")]
    [TestCase(MusicScale.D, AccidentalType.flat, MusicOctave.middle, "C4 D5")]
    [TestCase(MusicScale.B, AccidentalType.flat, MusicOctave.down1, "A3 H4")]
    public void ATonicStandsAtTheLeftBorder(MusicScale scale, AccidentalType accidental, MusicOctave octave, string ends)
    {
        var keyboard = new AttentuateKeyboard();
        Show(keyboard);
        keyboard.set(new(new(scale, accidental), octave));
        var box = keyboard.Above<KeyboardCase>()!;
        // A key counts as seen when its middle lies inside the case. The sum of their widths below
        // then proves that no key is cut at a border.
        var seen = keyboard.keys.Where(key => !key.IsBlack && Math.Abs(MiddleOf(key) - MiddleOf(box)) < box.Size.X / 2).ToList();
        // A white tonic shows its own octave, eight white keys. A black one needs the white keys
        // on both sides, so C sharp and D flat, the same key, both show nine, C4 to D5.
        Assert.That($"{seen[0].Pitch} {seen[^1].Pitch}", Is.EqualTo(ends));
        Assert.That(seen.Count * keyboard.KeySize.X, Is.EqualTo(box.Size.X), "none is cut");
        Assert.That(keyboard.keys.Where(key => key.Pitch == (Pitch)(new ScorePitch(new(scale, accidental), octave).pitch - 60)).All(key => key.IsLive));
    }

    [Test]
    public void OnlyTheQuestionsKeysAnswerUntilAllAreSetFree()
    {
        _keyboard.Set([Pitch.C4, Pitch.E4], Pitch.E4);
        // D4 is in sight but not part of the question, so it stays silent until Enable. Disable
        // then silences all keys, the question's own included.
        Tap(Pitch.D4);
        Tap(Pitch.E4);
        Assert.That(_played, Is.EqualTo(new[] { Pitch.E4 }));
        _keyboard.Enable();
        Tap(Pitch.D4);
        _keyboard.Disable();
        Tap(Pitch.E4);
        Assert.That(_played, Is.EqualTo(new[] { Pitch.E4, Pitch.D4 }));
    }

    [Test]
    public void InTheHighestGradeEveryKeyInSightAnswers()
    {
        // With this rule a question of one note opens everything from H3 to Dis5, black keys
        // included, and no longer just C4.
        KeyboardRule.AllKeysAnswer = () => true;
        _keyboard.Set([Pitch.C4], Pitch.C4);
        Assert.That(_keyboard.keys.Where(key => key.Interactable).Select(key => key.Pitch).Order(),
            Is.EqualTo(PitchExtension.GetPitches(Pitch.H3, Pitch.Dis5, containsAccidentals: true)));
    }

    [Test]
    public void AKeyThatPlaysWhenLetGoIsSilentWhenLeft()
    {
        Show(new Keyboard { _isPlayingOnPointerDown = false, OnClickEvent = { _played.Add } });
        Game.Pointers.Press(Touch.Mouse, PlaceOf(Pitch.C4), 0);
        Assert.That(_played, Is.Empty);
        // The finger went down on C4 and is lifted over E4: neither key may sound. Only a press
        // and release on the same key plays.
        Game.Pointers.Release(Touch.Mouse, PlaceOf(Pitch.E4), 0);
        Assert.That(_played, Is.Empty);
        Tap(Pitch.C4);
        Assert.That(_played, Is.EqualTo(new[] { Pitch.C4 }));
    }

    [Test]
    public void TheComputersLettersFollowTheWindow()
    {
        Type("a");
        Type("w");
        _keyboard.Set([Pitch.D4, Pitch.D5], Pitch.D5);
        // The letters belong to places in the window, not to fixed notes: "a" is C4 at first and
        // D4 once the window begins there.
        Type("a");
        Assert.That(_played, Is.EqualTo(new[] { Pitch.C4, Pitch.Cis4, Pitch.D4 }));
    }

    [Test]
    public void SeveralFingersPlayTogetherAndLetGoOneByOne()
    {
        var letGo = new List<Pitch>();
        _keyboard.OnPointerUpEvent.Add(letGo.Add);
        // Without this setting the second finger would not be a touch of its own.
        Game.Pointers.MultiTouch = true;
        Game.Pointers.Press(1, PlaceOf(Pitch.C4), 0);
        Game.Pointers.Press(2, PlaceOf(Pitch.Dis4), 0);
        // Finger 1 is lifted over G4, yet C4 is reported: a release belongs to the key where that
        // finger went down. Finger 2 keeps holding Dis4.
        Game.Pointers.Release(1, PlaceOf(Pitch.G4), 0);
        Assert.That(_played, Is.EqualTo(new[] { Pitch.C4, Pitch.Dis4 }));
        Assert.That(letGo, Is.EqualTo(new[] { Pitch.C4 }));
    }

    [Test]
    public void OneOctaveOfANoteIsLeft()
    {
        _keyboard.SetKey(Pitch.C3, Pitch.C5);
        // Of C3, C4 and C5 only C4 is left. Enable comes afterwards to show that it does not bring
        // the other two back.
        _keyboard.DisableOctave(Pitch.C4);
        _keyboard.Enable();
        Assert.That(_keyboard.keys.Where(key => key.Interactable && key.Pitch.ToEnglish() == "C").Select(key => key.Pitch), Is.EqualTo(new[] { Pitch.C4 }));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void ALockStaysWhenTheKeysAreLetGo(bool isFree)
    {
        var keyboard = new ScrollableKeyboard();
        var view = new ScrollView { Size = (832, 300), Horizontal = true, Vertical = false, Draggable = isFree, Content = keyboard };
        Stage.Canvas.Add(view);
        keyboard.KeyDown(Pitch.C4, new Source());
        keyboard.KeyDown(Pitch.E4, new Source());
        // One key is still held, so the view must stay locked. Only the last release gives back
        // the state from before the first press, and a view that was locked then stays locked.
        keyboard.KeyUp(Pitch.C4);
        Assert.That(view.Draggable, Is.False);
        keyboard.KeyUp(Pitch.E4);
        Assert.That(view.Draggable, Is.EqualTo(isFree));
    }

    // Of six octaves two are seen: a third of the strip.
    [TestCase(0, 0.5f)]
    [TestCase(112, 0.75f)]
    [TestCase(-330, 0)]
    public void AFingerOnTheSmallKeyboardMovesTheLargeOne(float x, float place)
    {
        // The view shows 600 of 1800. The expected places fit a strip 672 wide, centred on 0,
        // whose marked third is 224 and can travel 448. A tap puts the middle of that third under
        // the finger: x = 112 gives (112 + 336 - 112) / 448 = 0.75. At -330 the value would be
        // negative and is held at 0.
        var view = new ScrollView { Size = (600, 100), Horizontal = true, Vertical = false, Content = new Node { Size = (1800, 100), Pivot = (0, 0.5f), Anchor = (0, 0.5f) } };
        Stage.Canvas.Add(view, new KeyboardStrip { View = view, Pivot = (0, 1), At = (-336, 22 + 200) });
        Tap((x, 200));
        Assert.That(view.Position.X, Is.EqualTo(place).Within(0.01f));
    }

    private static float MiddleOf(Node node) => node.PointToWorld(node.PointOf((0.5f, 0.5f))).X;

    private static void Type(string letter)
    {
        Game.Keys.Press(new(letter), 0);
        Game.Keys.Release(new(letter), 0);
    }

    private void Show(Keyboard keyboard)
    {
        // The old keyboard has to go first, or it would still lie on the canvas and catch touches
        // meant for the new one.
        Stage.Canvas.DestroyChildren();
        Stage.Canvas.Add(new KeyboardCase(_keyboard = keyboard));
    }

    private void Tap(Pitch pitch) => Tap(PlaceOf(pitch));

    /// <summary>Near its end, where no other key lies over it.</summary>
    private Vec2 PlaceOf(Pitch pitch)
    {
        // Looks in the keyboard last given to Show, and fails if that one lacks the pitch.
        var key = _keyboard.keys.Single(key => key.Pitch == pitch);
        return key.PointToWorld(key.PointOf((0.5f, 0.05f)));
    }
}
