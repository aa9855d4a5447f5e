using Corvane2018.InGame;
using Engine;

namespace InGame.corvane2019;

/// <summary>How the game of each category is built: a node that carries an <see cref="App"/>. The rooms of the games fill this in.</summary>
public static class AppTemplets
{
    private static readonly Dictionary<Category, Func<Node>> Makers = [];

    public static void Register(Category category, Func<Node> make) => Makers[category] = make;

    public static bool Knows(Category category) => Makers.ContainsKey(category);

    public static Node Build(Category category) => Makers[category]();
}
