/*
 * Maps each listed App.Type to the one Category under which its plays are requested and stored.
 */
using Corvane2018.InGame;

namespace InGame.corvane2019;

public static class TypeExtension
{
    /// <summary>
    /// Names cannot simply be carried over: Listening becomes ListeningMelody, Analyze becomes
    /// ChordAnalyze, and FirstLooking becomes FirstLookingRight, the hand that is played before
    /// InGameManager sets the request to FirstLookingLeft. A type without an arm here throws at the
    /// call.
    /// </summary>
    public static Category ToCategory(this App.Type type) => type switch
    {
        App.Type.FirstLooking => Category.FirstLookingRight,
        App.Type.Reading => Category.Reading,
        App.Type.Listening => Category.ListeningMelody,
        App.Type.PlaceNote => Category.PlaceNote,
        App.Type.PlayingPiano => Category.PlayingPiano,
        App.Type.Bongo => Category.Bongo,
        App.Type.Transposition => Category.Transposition,
        App.Type.CadenceMaker => Category.CadenceMaker,
        App.Type.CadencePlaying => Category.CadencePlaying,
        App.Type.ChordMaker => Category.ChordMaker,
        App.Type.ScaleMaker => Category.ScaleMaker,
        App.Type.FitChords => Category.FitChords,
        App.Type.ScaleSorting => Category.ScaleSorting,
        App.Type.ComposingPuzzle => Category.ComposingPuzzle,
        App.Type.ScaleSinger => Category.ScaleSinger,
        App.Type.Analyze => Category.ChordAnalyze,
        _ => throw new ArgumentException($"不正な値:{type}"),
    };
}
