/*
 * Pins the mapping between Category and the three numbers of InGameCategoryInfo, in both
 * directions, and the text IDs derived from them. Stored rows hold these numbers, so a changed
 * expectation here means that existing results would be read as other games.
 */
using Corvane2018.InGame;

namespace Tests.Storage;

/// <summary>Stored results, texts and the server know games by these codes.</summary>
public sealed class GameCodesTest
{
    /// <summary>
    /// A second code of 0 means that the first code alone names the game, as for Reading; Bongo
    /// needs 1030001 as well.
    /// </summary>
    [TestCase(Category.Reading, 1000000, 1010000, 0)]
    [TestCase(Category.FirstLookingLeft, 1000000, 1021000, 0)]
    [TestCase(Category.Bongo, 1000000, 1030000, 1030001)]
    [TestCase(Category.PlayingPiano, 1000000, 1040000, 1040001)]
    [TestCase(Category.PlaceNote, 1000000, 1040000, 1040003)]
    [TestCase(Category.ScaleMaker, 2000000, 2010000, 2010001)]
    [TestCase(Category.ComposingPuzzle, 2000000, 2010000, 2010012)]
    [TestCase(Category.NotFound, 2000000, 2010000, 0)]
    public void AGameHasItsCode(Category game, int family, int first, int second)
    {
        var code = new InGameCategoryInfo(game);
        Assert.That(((int)code._inGameCategory, code._inGameFstSubCategory, code._inGameSndSubCategory), Is.EqualTo((family, first, second)));
    }

    [Test]
    public void EveryGameComesBackFromItsCode()
    {
        // Walks the enum by value, so a game added between First and Last is tested without a new
        // case.
        for (var game = Category.First; game <= Category.Last; game++)
            Assert.That(new InGameCategoryInfo(game).GetCategory(), Is.EqualTo(game));
    }

    /// <summary>
    /// Reading is recognised by 1010000 whatever the second code says, and 2010005 is enough
    /// without the other two. A group such as 1030000 without a second code, or an unassigned
    /// number such as 1040004, gives NotFound.
    /// </summary>
    [TestCase(0, 0, 0, Category.NotFound)]
    [TestCase(1000000, 1030000, 0, Category.NotFound)]
    [TestCase(1000000, 1010000, 1030001, Category.Reading)]
    [TestCase(1000000, 1040000, 1040004, Category.NotFound)]
    [TestCase(0, 0, 2010005, Category.CadenceMaker)]
    [TestCase(2000000, 2010000, 2010013, Category.NotFound)]
    public void OtherCodesGiveTheNearestGameOrNone(int family, int first, int second, Category game) =>
        Assert.That(new InGameCategoryInfo(family, first, second).GetCategory(), Is.EqualTo(game));

    /// <summary>
    /// Of these games only FirstLookingLeft has a menu text of its own: 11020000, with eight
    /// digits, instead of its code 1021000.
    /// </summary>
    [TestCase(Category.FirstLookingLeft, "1021000", "11020000")]
    [TestCase(Category.ListeningMelody, "1040002", "1040002")]
    [TestCase(Category.Reading, "1010000", "1010000")]
    [TestCase(Category.ScaleMaker, "2010001", "2010001")]
    [TestCase(Category.NotFound, "0", "0")]
    public void TextsAreFoundByTheCode(Category game, string name, string menu)
    {
        var code = new InGameCategoryInfo(game);
        Assert.That((code.ToLocalizationID_InGameSndSubCategory(), code.ToLocalizationID_InGameMainMenuCategory()), Is.EqualTo((name, menu)));
    }
}
