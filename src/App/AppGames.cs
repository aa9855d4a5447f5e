using Corvane2018.InGame;
using InGame.corvane2019;
using InGame.corvane2019.FirstLooking;

namespace Corvane2018;

/// <summary>
/// Every game by its category, a line each: <c>AppTemplets.Register(Category.Reading, () => new ReadingGame())</c>.
/// A category without a game leads back to where the child came from.
/// </summary>
public static class AppGames
{
    public static void Register()
    {
        AppTemplets.Register(Category.FirstLookingRight, () => new SightReadingGame());
        AppTemplets.Register(Category.FirstLookingLeft, () => new SightReadingGame());
    }
}
