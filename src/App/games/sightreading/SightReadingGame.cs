/*
 * Builds the node tree of the game in its constructor: one keyboard, and three questions that each
 * stand on a paper of their own. The questions share that keyboard, and the FirstLooking behaviour
 * receives them in a dictionary by kind. Sheets, marks and hint are made first, because the same
 * instance is both referred to by a behaviour and placed among the children. A further kind of
 * question needs an entry in the dictionary as well as a paper.
 */
using Engine;
using InGame.corvane2018;
using InGame.corvane2018.FirstLooking;
using InGame.corvane2019.FirstLooking.Normal;
using InGame.corvane2019.FirstLooking.Old;

namespace InGame.corvane2019.FirstLooking;

/// <summary>Sight-reading as the frame of a play builds it: staffs above, one piano below for all questions.</summary>
public sealed class SightReadingGame : Node
{
    public SightReadingGame()
        : base("sightReading")
    {
        var keyboard = new Keyboard(hasNames: true) { NamesAllKeys = false };
        var hint = new FirstLookingHint().Lies(1132, 540, 72, 72);
        var notes = new FirstLookingNormal { _sheet = new FirstLookingMusicSheet((900, 232), notes: 5), _keyboard = keyboard };
        var main = new FirstLookingOld
        {
            _sheet = new FirstLookingMusicSheet((1000, 240), gap: 23) { HasFingerNumbers = true, NamesFirstNote = true },
            _chordSheet = new ChordSheet((1000, 240)),
            _keyboard = keyboard,
            _correctMark = MarkBesideWidePaper(isRight: true),
            _incorrectMark = MarkBesideWidePaper(isRight: false),
        };
        // The question only refers to its hint button, so the button is also handed to Paper
        // below, which puts it into the tree.
        var signs = new FirstLookingWithAccidental
        {
            _sheet = new FirstLookingKeySignatureMusicSheet((1000, 240), notes: 6, gap: 23) { HasFingerNumbers = true, NamesFirstNote = true },
            _chordSheet = new ChordSheet((1000, 240)),
            _keyboard = keyboard,
            _hintButton = new IconButton("signs") { Icon = "hint" }.Lies(1132, 440, 72, 72),
            _correctMark = MarkBesideWidePaper(isRight: true),
            _incorrectMark = MarkBesideWidePaper(isRight: false),
        };

        // The sheet is looked up whenever the function is called, so the cue goes by the current
        // note at that moment; without a sheet the result is null. First throws when the piano has
        // no key of that pitch.
        var cue = new TouchCue(() => Below<FirstLookingMusicSheet>() is { } sheet ? keyboard.keys.First(key => key.Pitch == sheet.Notes[sheet.Current].Pitch) : null);
        // Any key ends the cue, be it right or wrong.
        keyboard.OnClickEvent.Add(_ => cue.Destroy());

        Behaviours =
        [
            new FirstLooking
            {
                Hint = hint,
                Questions = new Dictionary<QuestionKind, Question>
                {
                    [QuestionKind.SingleNotes] = notes,
                    [QuestionKind.Main] = main,
                    [QuestionKind.Accidental] = signs,
                    // here rhythms and songs join, each with its paper below
                },
            },
        ];
        Children =
        [
            // beside a piano of nine keys too
            new Image("conductor/greeting").Lies(4, 478, 152, 190),
            new KeyboardCase(keyboard).Lies(224, 414, 832, 300),
            hint,
            Paper(notes, new Panel { Children = [notes._sheet] }.Lies(140, 116, 1000, 244)),
            Paper(main, new Panel { Children = [main._sheet, main._chordSheet] }.Lies(100, 112, 1080, 256)),
            Paper(signs, new Panel { Children = [signs._sheet, signs._chordSheet] }.Lies(100, 112, 1080, 256), signs._hintButton),
            cue,
        ];
    }

    /// <summary>The frame's own marks would cover the last note here.</summary>
    private static MarkPicture MarkBesideWidePaper(bool isRight) => new(isRight) { At = Places.From(1198, 212) };

    /// <summary>
    /// The question is a behaviour of its own paper, which starts inactive and is named after the
    /// question's type. Marks are optional: OfType drops a null, so the single notes, which are
    /// given none here, pass through the same method.
    /// </summary>
    private static Node Paper(Question question, params Node[] parts) => new(question.GetType().Name)
    {
        Active = false,
        Fill = Rim.None,
        Behaviours = [question],
        Children = [.. parts, .. new[] { question._correctMark, question._incorrectMark }.OfType<Node>()],
    };
}
